/** A screen reader that hears of its first window after the field in it takes what is typed for commands. */
const FIRST_WINDOW_HEARD_WITHIN_MS = 300
let isFirstWindow = true

/** A page has the focus, and some browsers show the keyboard only within the tap that asked for it. */
export function whenWindowHasFocus(step: () => void) {
  const playsByKey = document.documentElement.classList.contains('by-key')
  if (!playsByKey || !isFirstWindow) return step()
  isFirstWindow = false
  setTimeout(step, FIRST_WINDOW_HEARD_WITHIN_MS)
}
