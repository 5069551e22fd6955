/** A page has the focus, and some browsers show the keyboard only within the tap that asked for it. */
export function whenWindowHasFocus(step: () => void) {
  step()
}
