set a = 1 /*!b */ c
