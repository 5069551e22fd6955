/**
 * A screen reader that finds the focus in a field before it has told of the first window takes what is
 * typed there for its own commands.
 */
const FIRST_WINDOW_HEARD_WITHIN_MS = 300
let isFirstWindow = true

/** A page has the focus, and some browsers show the keyboard only within the tap that asked for it. */
export function whenWindowHasFocus(step: () => void) {
  const playsByKey = document.documentElement.classList.contains('by-key')
  if (!playsByKey || !isFirstWindow) return step()
  isFirstWindow = false
  setTimeout(step, FIRST_WINDOW_HEARD_WITHIN_MS)
}
