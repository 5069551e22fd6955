// The space bar presses buttons only, as far as React Native's browser version knows.
const PRESSED_BY_SPACE = '[role="switch"], [role="radio"], [role="tab"]'

document.addEventListener('keydown', (event) => {
  const { key, repeat, target } = event
  if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(PRESSED_BY_SPACE)) return
  // It would scroll the page.
  event.preventDefault()
  if (!repeat) target.click()
})
