interface BackTaker {
  /** The page of the screen that takes the back button. */
  readonly path: string
  readonly onBack: () => void
}

const takers: BackTaker[] = []
let isReturning = false

// Browsers call these listeners in the order of their registration, whatever their phase. This file
// is loaded with the root layout, before the router listens, so it can keep a press from the router.
window.addEventListener('popstate', (event) => {
  const taker = takers.at(-1)
  if (!taker) return
  if (window.location.pathname === taker.path) {
    // Either sent forward again below, or the router's own way back to this screen.
    if (isReturning) event.stopImmediatePropagation()
    isReturning = false
    return
  }
  event.stopImmediatePropagation()
  isReturning = true
  window.history.forward()
  taker.onBack()
})

/** Until the returned function is called, the browser's back button leaves the page as it is. */
export function takeBrowserBack(taker: BackTaker): () => void {
  takers.push(taker)
  return () => {
    takers.splice(takers.indexOf(taker), 1)
  }
}
