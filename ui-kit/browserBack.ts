import { router } from 'expo-router'

interface BackTaker {
  /** The page of the screen that takes the back button. */
  readonly path: string
  /** Lies above all screens, also above those that come after it. */
  readonly isOverlay?: boolean
  readonly onBack: () => void
}

const takers: BackTaker[] = []
let isReturning = false

// The router goes back in the browser's history too, when it leaves screens. That ends in the same
// event as a press of the button, often before the screens that it leaves have let go of it.
const LONGEST_MOVE_MS = 2000
let routerMoves = 0
let forgetMoves: ReturnType<typeof setTimeout>
// After 100 ms the router no longer waits for its own move: it notes the new page on the old entry, and
// would take the move for a press when it comes. So the page is noted again where the move has led.
let lateNote: Parameters<History['replaceState']> | undefined
const go = window.history.go.bind(window.history)
window.history.go = (steps) => {
  routerMoves += 1
  lateNote = undefined
  clearTimeout(forgetMoves)
  forgetMoves = setTimeout(() => {
    routerMoves = 0
  }, LONGEST_MOVE_MS)
  go(steps)
}

const replaceState = window.history.replaceState.bind(window.history)
window.history.replaceState = (...note) => {
  lateNote = routerMoves > 0 ? note : undefined
  replaceState(...note)
}

// Browsers call these listeners in the order of their registration, whatever their phase. This file
// is loaded with the root layout, before the router listens, so it can keep a press from the router.
window.addEventListener('popstate', (event) => {
  if (routerMoves > 0) {
    routerMoves -= 1
    if (lateNote) {
      event.stopImmediatePropagation()
      replaceState(...lateNote)
      lateNote = undefined
    }
    return
  }
  const taker = takers.filter(({ isOverlay }) => isOverlay).at(-1) ?? takers.at(-1)
  const isBelowCover = window.history.state?.isBelowCover === true
  if (!taker) {
    if (!isBelowCover) return
    event.stopImmediatePropagation()
    isFirstPageCovered = false
    go(-1)
    return
  }
  if (window.location.pathname === taker.path && !isBelowCover) {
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

let isFirstPageCovered = false

/** From the first page a press would leave the game unheard, so the page gets a second entry on top. */
function coverFirstPage() {
  if (isFirstPageCovered || routerMoves > 0 || router.canGoBack()) return
  isFirstPageCovered = true
  // Both entries carry the router's mark: to it they are one.
  const { isBelowCover, ...mark } = window.history.state ?? {}
  replaceState({ ...mark, isBelowCover: true }, '')
  window.history.pushState(mark, '')
}

/** Until the returned function is called, the browser's back button leaves the page as it is. */
export function takeBrowserBack(taker: BackTaker): () => void {
  coverFirstPage()
  takers.push(taker)
  return () => {
    takers.splice(takers.indexOf(taker), 1)
  }
}
