l
begin
tis10
CUBE:e*in
ar,  end 