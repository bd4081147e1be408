begin d;end;
/**//**/;