delimiter D/
end//