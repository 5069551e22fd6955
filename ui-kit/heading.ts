/** Whether a part of a browser's page takes up room. Safari before 17.4 lacks `checkVisibility`. */
export const isShown = (part: HTMLElement) => part.getClientRects().length > 0

/** The first heading that shows in a part of a browser's page. */
export const headingOf = (part: HTMLElement) =>
  [...part.querySelectorAll<HTMLElement>('h1')].find(isShown)

/** Has a screen reader read on from here. */
export function readFrom(heading: HTMLElement) {
  heading.tabIndex = -1
  heading.focus({ preventScroll: true })
}
