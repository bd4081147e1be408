;for 
min:n;