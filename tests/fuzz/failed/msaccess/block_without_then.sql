if a;
end if
