const GAME = document.title
let hasShownScreen = false

/** Tells a screen reader and the browser's tab which screen has come: its heading does. */
export function noticeScreen(screen: HTMLElement) {
  const headings = [...screen.querySelectorAll<HTMLElement>('h1, [role=heading]')]
  const heading = headings.find((element) => element.checkVisibility())
  const name = heading?.ariaLabel ?? heading?.textContent.replace(/\s+/g, ' ')
  document.title = name ? `${name} · ${GAME}` : GAME

  // A page that is just loaded is read from its top, and a field that waits for letters keeps them.
  const isBusy = screen.querySelector(':focus') ?? document.querySelector('[aria-modal=true]')
  if (heading && hasShownScreen && !isBusy) {
    heading.tabIndex = -1
    heading.focus({ preventScroll: true })
  }
  hasShownScreen = true
}
