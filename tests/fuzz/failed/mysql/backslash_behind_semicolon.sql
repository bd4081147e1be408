(a; \' and b
