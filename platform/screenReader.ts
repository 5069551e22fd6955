import { AccessibilityInfo, type View } from 'react-native'

/** Says a text that no finger and no key has asked for. */
export function announce(text: string) {
  // After what is being read, such as the heading of a new screen.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
}

/** Leads the screen reader, and in browsers the keys, to a view. */
export function moveFocusTo(view: View | null) {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
}
