a;
  /j "b
  c  d