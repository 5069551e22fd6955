import { headingOf, isShown, readFrom } from '@/ui-kit/heading'

const GAME = document.title
const SHEET_GONE_AFTER_MS = 200
let hasShownScreen = false
let awaitingHeading: MutationObserver | undefined

/** Names the browser's tab after the screen's heading. */
export function nameTab(screen: HTMLElement) {
  const heading = headingOf(screen)
  const name = heading?.ariaLabel ?? heading?.textContent.replace(/\s+/g, ' ')
  document.title = name ? `${name} · ${GAME}` : GAME
}

/** Tells a screen reader and the browser's tab which screen has come. */
export function noticeScreen(screen: HTMLElement) {
  awaitingHeading?.disconnect()
  nameTab(screen)
  const heading = headingOf(screen)
  // A page that is just loaded is read from its top.
  if (heading && hasShownScreen) takeFocus(screen, heading)
  hasShownScreen = true
  if (heading) return
  // The screen's code is still on its way.
  awaitingHeading = new MutationObserver(() => headingOf(screen) && noticeScreen(screen))
  awaitingHeading.observe(screen, { subtree: true, childList: true })
}

function takeFocus(screen: HTMLElement, heading: HTMLElement) {
  if (!isShown(heading)) return
  if (document.querySelector('[aria-modal]')) {
    setTimeout(takeFocus, SHEET_GONE_AFTER_MS, screen, heading)
  } else if (!screen.querySelector(':focus')) readFrom(heading)
}
