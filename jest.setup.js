// Answers of the phone that every test may meet; anything more belongs into the test itself.
