create index i on t(a) nologging c int
--a
/ /* c */ c d
