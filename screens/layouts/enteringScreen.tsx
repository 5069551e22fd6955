/** Phones move their screens themselves. */
export const enteringScreen = undefined
