select a from xmltable(:
b)