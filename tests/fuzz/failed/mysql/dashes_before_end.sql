create procedure p() begin
select a --end
from t;
end