import { router } from 'expo-router'

interface BackTaker {
  /** Lies above all screens, also above those that come after it. */
  readonly isOverlay?: boolean
  readonly onBack: () => void
}

const takers: BackTaker[] = []
const currentTaker = () => takers.filter(({ isOverlay }) => isOverlay).at(-1) ?? takers.at(-1)

// The browser tells of every move through its history by the same event, whoever asked for it: the
// player with the back button, or the router when it leaves screens. So every entry is marked with its
// place. Whatever arrives where the game didn't send the browser was a press of the button.

const { history, location } = window
const go = history.go.bind(history)
const pushState = history.pushState.bind(history)
const replaceState = history.replaceState.bind(history)

let place: number = history.state?.place ?? 0
let page = location.pathname
replaceState({ ...history.state, place }, '')

/** The place that the game has sent the browser to, until it is there. */
let goal: number | undefined
/** Waits for that: what is noted on the way belongs to the entry at its end. */
let onArrival: (() => void)[] = []
/** A browser doesn't say when there is nowhere to go. */
const LONGEST_MOVE_MS = 2000
/** So long after a press in the middle of a move nothing more will come of that. */
const CROSSED_MOVE_MS = 150
let waiting: ReturnType<typeof setTimeout>

function wait(ms: number, next: () => void) {
  clearTimeout(waiting)
  waiting = setTimeout(next, ms)
}

function moveTo(target: number) {
  goal = target
  wait(LONGEST_MOVE_MS, arrive)
  go(target - place)
}

function arrive() {
  clearTimeout(waiting)
  goal = undefined
  const due = onArrival
  onArrival = []
  for (const act of due) act()
}

function afterMove(act: () => void) {
  if (goal === undefined) act()
  else onArrival.push(() => afterMove(act))
}

const pressAgain = () => go(-1)

history.go = (steps = 0) => afterMove(() => moveTo(place + steps))
history.pushState = (state, _title, url) =>
  afterMove(() => {
    place += 1
    pushState({ ...state, place }, '', url)
    page = location.pathname
  })
history.replaceState = (state, _title, url) =>
  afterMove(() => {
    const { isCover } = history.state ?? {}
    replaceState({ ...state, place, isCover }, '', url)
    page = location.pathname
    if (becomesFirst) moveToFirstPlace()
  })

/** The next page that replaces another will be the game's first one. */
let becomesFirst = false
export const forgetEarlierPages = () => {
  becomesFirst = true
}

function moveToFirstPlace() {
  becomesFirst = false
  if (place === 0) return
  const { href } = location
  const mark = history.state
  moveTo(0)
  onArrival.push(() => {
    replaceState({ ...mark, place }, '', href)
    page = location.pathname
    // Its second entry cuts off those that the browser's forward button would lead to.
    coverFirstPage()
  })
}

// Browsers call these listeners in the order of their registration, whatever their phase. This file
// is loaded with the root layout, before the router listens, so it can keep a press from the router.
window.addEventListener('popstate', (event) => {
  const { place: arrivedAt = place - 1, isBelowCover, ...mark } = history.state ?? {}
  const steps = arrivedAt - place
  if (steps === 0) return
  const leftPage = page
  place = arrivedAt
  page = location.pathname

  if (goal === place) {
    // The router waits 100 ms for its own move. What it has noted since then shows that it has given
    // up, and would take the move for a press.
    if (onArrival.length > 0) event.stopImmediatePropagation()
    arrive()
  } else if (goal !== undefined) {
    const target = goal
    event.stopImmediatePropagation()
    if (!onArrival.includes(pressAgain)) onArrival.push(pressAgain)
    wait(CROSSED_MOVE_MS, () => moveTo(target))
  } else if (currentTaker()) {
    event.stopImmediatePropagation()
    moveTo(place - steps)
    onArrival.push(() => {
      if (steps < 0) currentTaker()?.onBack()
    })
  } else if (isBelowCover || page === leftPage) {
    // Nobody would see that they have gone back: it is the page that they come from.
    event.stopImmediatePropagation()
    replaceState({ ...mark, place }, '')
    go(steps < 0 ? -1 : 1)
  }
})

/** From the first page a press would leave the game unheard, so the page gets a second entry on top. */
function coverFirstPage() {
  if (history.state?.isCover || router.canGoBack()) return
  // Both entries carry the router's mark: to it they are one.
  const mark = history.state
  replaceState({ ...mark, isBelowCover: true }, '')
  place += 1
  pushState({ ...mark, place, isCover: true }, '')
}

/** Until the returned function is called, the browser's back button leaves the page as it is. */
export function takeBrowserBack(taker: BackTaker): () => void {
  afterMove(coverFirstPage)
  takers.push(taker)
  return () => {
    takers.splice(takers.indexOf(taker), 1)
  }
}
