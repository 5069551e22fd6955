// Browsers know the plural rules themselves.
export {}
