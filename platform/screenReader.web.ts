import type { View } from 'react-native'

/** Long enough for every reader to pick it up, short enough that nobody finds old news. */
const KEPT_MS = 3000

/** Readers hear what is added to an element that was there before: index.html has one. */
export function announce(text: string, _mayComeWithScreen?: boolean) {
  const line = document.createElement('p')
  line.textContent = text
  document.getElementById('news')?.append(line)
  setTimeout(() => line.remove(), KEPT_MS)
}

export function moveFocusTo(view: View | null) {
  const element: unknown = view
  if (element instanceof HTMLElement) element.focus({ preventScroll: true })
}
