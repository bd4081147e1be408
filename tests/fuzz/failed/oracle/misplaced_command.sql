a; set b 'c
  d  e