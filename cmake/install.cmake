# cmake --install: the library, its headers, and what find_package(vorantis) reads.
include(GNUInstallDirs)
set(headers ${CMAKE_INSTALL_INCLUDEDIR}/vorantis)
set(package ${CMAKE_INSTALL_LIBDIR}/cmake/vorantis)

install(TARGETS vorantis EXPORT vorantis INCLUDES DESTINATION ${headers})
install(DIRECTORY core nodes driver statements dialects tools DESTINATION ${headers} FILES_MATCHING PATTERN *.h)
install(EXPORT vorantis NAMESPACE vorantis:: FILE vorantis-targets.cmake DESTINATION ${package})
install(FILES cmake/vorantis-config.cmake DESTINATION ${package})
