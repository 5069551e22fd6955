import { AccessibilityInfo, type View } from 'react-native'

/**
 * The reader begins a new screen with its heading, and would break off any text that came with the
 * screen.
 */
const AFTER_HEADING_MS = 1000

/** Says a text that the player didn't move to themselves. */
export function announce(text: string, mayComeWithScreen = false) {
  const say = AccessibilityInfo.announceForAccessibilityWithOptions
  if (mayComeWithScreen) setTimeout(say, AFTER_HEADING_MS, text, { queue: true })
  else say(text, { queue: true })
}

/** Leads the screen reader, and in browsers the keys, to a view. */
export function moveFocusTo(view: View | null) {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
}
