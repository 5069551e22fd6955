import { router } from 'expo-router'

/**
 * Lets screens decide what the browser's back button does.
 *
 * A browser fires the same event, `popstate`, when the player presses the button and when the router
 * itself goes back with `history.go`. To tell them apart, this file replaces three functions of
 * `window.history`: every entry of the history carries its position, and `goal` is the position that the
 * game has asked for. A `popstate` at any other position comes from the button.
 *
 * Say the page at position 3 takes the button, and the player presses it:
 * 1. The browser goes to position 2 and fires `popstate`. There is no `goal`, so this was the button.
 * 2. The router doesn't get the event and keeps the screen. `moveTo(3)` goes forward again.
 * 3. The browser fires `popstate` at position 3, the `goal`. Now the screen's `onBack` is called.
 *
 * Trap: after its own `history.go` the router waits 100 ms for `popstate` (`createMemoryHistory.js` in
 * expo-router). On a slow phone that is too short: the router goes on, writes its next page into the entry
 * that the browser is about to leave, and takes the late event for the button. So whatever it writes
 * during a move waits for the end of the move, and the late event is kept from it. When you update
 * expo-router, look whether it still does so; `e2e/way-back.walk.ts` plays on a browser that is this slow.
 */

interface BackTaker {
  /** Lies above all screens, also above those that come after it. */
  readonly isOverlay?: boolean
  readonly onBack: () => void
}

const takers: BackTaker[] = []
const currentTaker = () => takers.filter(({ isOverlay }) => isOverlay).at(-1) ?? takers.at(-1)

/** Until the returned function is called, the browser's back button leaves the page as it is. */
export function takeBrowserBack(taker: BackTaker): () => void {
  afterMove(coverFirstPage)
  takers.push(taker)
  return () => {
    takers.splice(takers.indexOf(taker), 1)
  }
}

const { history, location } = window
const go = history.go.bind(history)
const pushState = history.pushState.bind(history)
const replaceState = history.replaceState.bind(history)

/** Of the current entry, counted from the game's first one. */
let position: number = history.state?.position ?? 0
/** The forward button leads no further: the game has gone back from the entries after it. */
let lastPosition = position
let page = location.pathname
replaceState({ ...history.state, position }, '')

// Moves of the game

/** Where the game has sent the browser, until it is there. */
let goal: number | undefined
let onArrival: (() => void)[] = []
/** No event tells that there was no such entry: after this time the move counts as over. */
const LONGEST_MOVE_MS = 2000
let timer: ReturnType<typeof setTimeout>

function moveTo(target: number) {
  goal = target
  clearTimeout(timer)
  timer = setTimeout(endMove, LONGEST_MOVE_MS)
  go(target - position)
}

function endMove() {
  clearTimeout(timer)
  goal = undefined
  const due = onArrival
  onArrival = []
  for (const act of due) act()
}

/** Acts at once when no move is under way. */
function afterMove(act: () => void) {
  if (goal === undefined) act()
  else onArrival.push(() => afterMove(act))
}

history.go = (steps = 0) => afterMove(() => moveTo(position + steps))
history.pushState = (state, _title, url) =>
  afterMove(() => {
    addEntry(state, url)
    page = location.pathname
  })
history.replaceState = (state, _title, url) =>
  afterMove(() => {
    const { isCover } = history.state ?? {}
    replaceState({ ...state, position, isCover }, '', url)
    if (isCover) coverAddress = url
    if (forgetsEarlierPages && location.pathname !== page) moveToFirstEntry()
    page = location.pathname
  })

function addEntry(state: object, url?: string | URL | null) {
  position += 1
  lastPosition = position
  pushState({ ...state, position }, '', url)
}

// Presses of the button

/** A press during a move may cancel the move. One that hasn't ended after this time was cancelled. */
const CANCELLED_AFTER_MS = 150
const pressAgain = () => go(-1)

// Listeners are called in the order in which they were added. The root layout imports this file, so
// this one comes before the router's and can keep an event from it.
window.addEventListener('popstate', (event) => {
  // Only an entry that the game didn't make has no position.
  const { position: arrivedAt = position - 1, isBelowCover } = history.state ?? {}
  const steps = arrivedAt - position
  if (steps === 0) return
  const looksTheSame = isBelowCover || location.pathname === page
  position = arrivedAt
  page = location.pathname

  if (position === goal) {
    if (steps < 0) lastPosition = position
    // Something waits: either the router has given up this move, or it never asked for it.
    if (onArrival.length > 0) event.stopImmediatePropagation()
    endMove()
  } else if (goal !== undefined) {
    event.stopImmediatePropagation()
    finishMoveBeforePress(goal)
  } else if (currentTaker() || (steps > 0 && position > lastPosition)) {
    event.stopImmediatePropagation()
    moveTo(position - steps)
    onArrival.push(() => {
      if (steps < 0) currentTaker()?.onBack()
    })
  } else if (looksTheSame) {
    // The player would see nothing happen, so the press goes one entry further.
    event.stopImmediatePropagation()
    const address = isBelowCover ? coverAddress : undefined
    replaceState({ ...history.state, position, isBelowCover: false }, '', address)
    go(steps < 0 ? -1 : 1)
  }
})

/** The press counts once the game's own move has ended. */
function finishMoveBeforePress(target: number) {
  const leadsNowhere = position > lastPosition
  if (!leadsNowhere && !onArrival.includes(pressAgain)) onArrival.push(pressAgain)
  clearTimeout(timer)
  timer = setTimeout(() => moveTo(target), CANCELLED_AFTER_MS)
}

// The game's first page

/**
 * Behind the first entry lies another site, and nobody hears of a press that leads there. So the first
 * page gets a second entry, the cover: a press leads from it to the entry below, which looks the same.
 */
function coverFirstPage() {
  if (history.state?.isCover || router.canGoBack()) return
  // The router knows an entry by the `id` in its state. With the same `id` it takes both for one.
  const { state } = history
  replaceState({ ...state, isBelowCover: true }, '')
  addEntry({ ...state, isCover: true })
  coverAddress = undefined
}

/** The entry below may still name a room that was left: it gets this when the player leaves the site. */
let coverAddress: string | URL | null | undefined

/** After a reload, too: earlier pages would open without players. */
let forgetsEarlierPages = true

/** The next page that replaces another becomes the game's first one. */
export function forgetEarlierPages() {
  forgetsEarlierPages = true
}

function moveToFirstEntry() {
  forgetsEarlierPages = false
  if (position === 0) return
  const { href } = location
  const { state } = history
  moveTo(0)
  onArrival.push(() => {
    replaceState({ ...state, position, isCover: false }, '', href)
    page = location.pathname
    // A new entry removes all that the browser's forward button would lead to.
    coverFirstPage()
  })
}
