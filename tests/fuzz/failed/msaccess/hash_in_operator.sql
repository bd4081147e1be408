select%#/--
1#