find_package(BISON 3.8 REQUIRED)

# A grammar is a folder of pieces, one topic each. They are one file for Bison, which writes tables and actions only:
# NAME.inc, for the grammar.cpp of that folder to include.
function(vorantis_grammar name folder)
  file(GLOB pieces CONFIGURE_DEPENDS ${folder}/*.y)
  set(out ${PROJECT_BINARY_DIR}/grammar/${name})
  set(skeleton ${PROJECT_SOURCE_DIR}/driver/runtime/lalr-tables.m4)
  set(join ${PROJECT_SOURCE_DIR}/cmake/join_grammar.cmake)
  file(MAKE_DIRECTORY ${out})
  add_custom_command(
    OUTPUT ${out}/${name}.inc
    COMMAND ${CMAKE_COMMAND} -E copy ${skeleton} .
    COMMAND ${CMAKE_COMMAND} -DOUT=${name}.y "-DPIECES=${pieces}" -DROOT=${PROJECT_SOURCE_DIR} -P ${join}
    COMMAND ${BISON_EXECUTABLE} -Wno-other -Wno-conflicts-sr -Wno-conflicts-rr -o ${name}.inc ${name}.y
    WORKING_DIRECTORY ${out}
    DEPENDS ${pieces} ${skeleton} ${join}
    COMMENT "Grammar of ${name}"
    VERBATIM)
  # A thousand small actions in one file are more than g++ inlines by itself, and the tables, made while compiling, take
  # clang more steps than it allows.
  set_source_files_properties(${folder}/grammar.cpp PROPERTIES
    OBJECT_DEPENDS ${out}/${name}.inc
    INCLUDE_DIRECTORIES ${out}
    SKIP_PRECOMPILE_HEADERS ON
    COMPILE_OPTIONS
    "$<$<CXX_COMPILER_ID:GNU>:--param=inline-unit-growth=300>;$<$<CXX_COMPILER_ID:Clang>:-fconstexpr-steps=1000000000>")
endfunction()
