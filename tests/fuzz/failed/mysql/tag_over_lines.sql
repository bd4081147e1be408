set ${
;}