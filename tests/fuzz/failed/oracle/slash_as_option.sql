create table t(a t)/
()