/** Android gives the focus to a window only after it has shown it. */
const FOCUSED_WITHIN_MS = 250

/** For a field in a window that has just appeared: earlier, its focus may bring no keyboard. */
export function whenWindowHasFocus(step: () => void) {
  setTimeout(step, FOCUSED_WITHIN_MS)
}
