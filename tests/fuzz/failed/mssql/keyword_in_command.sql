begin
  a;
  !!echo while it's 
  -- c
  select a
end
