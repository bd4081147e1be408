create:ä:
