begin
case then end
