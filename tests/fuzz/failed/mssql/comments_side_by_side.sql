delete from -- c
/* d */ -- e
t
