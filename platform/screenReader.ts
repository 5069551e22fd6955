import { AccessibilityInfo, type View } from 'react-native'

/** A new screen's heading would cut off what comes with it. */
const AFTER_HEADING_MS = 1000

/** Says a text that no finger and no key has asked for. */
export function announce(text: string, mayComeWithScreen = false) {
  const say = AccessibilityInfo.announceForAccessibilityWithOptions
  if (mayComeWithScreen) setTimeout(say, AFTER_HEADING_MS, text, { queue: true })
  else say(text, { queue: true })
}

/** Leads the screen reader, and in browsers the keys, to a view. */
export function moveFocusTo(view: View | null) {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
}
