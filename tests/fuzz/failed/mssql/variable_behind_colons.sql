set a:::a\--
a