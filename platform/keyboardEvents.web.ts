/** In a browser the keyboard lies over the page, which stays as it is. */
export const onKeyboardChange = (_listener: (isVisible: boolean) => void) => () => {}
