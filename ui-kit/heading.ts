/** The first heading that shows in a part of a browser's page. */
export const headingOf = (part: HTMLElement) =>
  [...part.querySelectorAll<HTMLElement>('h1')].find((heading) => heading.checkVisibility())

/** Has a screen reader read on from here. */
export function readFrom(heading: HTMLElement) {
  heading.tabIndex = -1
  heading.focus({ preventScroll: true })
}
