/** On phones a stack of screens that is replaced is gone. */
export const forgetEarlierPages = () => {}
