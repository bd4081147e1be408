execute(
+)