& kill<e
> 5