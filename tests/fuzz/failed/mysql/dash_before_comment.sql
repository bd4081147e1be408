union---
3