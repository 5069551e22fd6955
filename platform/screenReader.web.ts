import type { View } from 'react-native'

/** A reader that is busy with a new screen would miss what comes at the same moment. */
const SAID_AFTER_MS = 100

export function announce(text: string) {
  setTimeout(() => {
    const news = document.getElementById('news')
    // A line of its own for each: the same words may come twice.
    news?.replaceChildren(Object.assign(document.createElement('p'), { textContent: text }))
  }, SAID_AFTER_MS)
}

export function moveFocusTo(view: View | null) {
  const element: unknown = view
  if (element instanceof HTMLElement) element.focus({ preventScroll: true })
}
