set o
!!'