select-
!'';open'';'