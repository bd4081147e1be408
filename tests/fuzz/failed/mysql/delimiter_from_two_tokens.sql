delimiter x;
select x ;
x ;