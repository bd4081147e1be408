begin end
