// Phones have all of the game's code from the start.
export {}
