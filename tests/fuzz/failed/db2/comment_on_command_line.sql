coop n;
repeat''e u
!!/*l