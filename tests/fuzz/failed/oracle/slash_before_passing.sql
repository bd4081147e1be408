select a from xmltable(--
/passing)