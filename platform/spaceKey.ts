// Phones have no keys to answer to.
export {}
