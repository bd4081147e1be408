DELIMITER $$
create
b;
?%';