interface BackTaker {
  /** The page of the screen that takes the back button. */
  readonly path: string
  readonly onBack: () => void
}

const takers: BackTaker[] = []
let isReturning = false

// The router goes back in the browser's history too, when it leaves screens. That ends in the same
// event as a press of the button, often before the screens that it leaves have let go of it.
const LONGEST_MOVE_MS = 500
let routerMoves = 0
let forgetMoves: ReturnType<typeof setTimeout>
const go = window.history.go.bind(window.history)
window.history.go = (steps) => {
  routerMoves += 1
  clearTimeout(forgetMoves)
  forgetMoves = setTimeout(() => {
    routerMoves = 0
  }, LONGEST_MOVE_MS)
  go(steps)
}

// Browsers call these listeners in the order of their registration, whatever their phase. This file
// is loaded with the root layout, before the router listens, so it can keep a press from the router.
window.addEventListener('popstate', (event) => {
  if (routerMoves > 0) {
    routerMoves -= 1
    return
  }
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
