\
values(''),('')