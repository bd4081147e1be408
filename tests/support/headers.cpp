// Nothing: the headers that all tests share are compiled for this file.
