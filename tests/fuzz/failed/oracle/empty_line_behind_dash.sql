REM-
'
P