connect n
'a'