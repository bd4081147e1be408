delimiter /
1e5i