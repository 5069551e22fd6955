import type { GestureResponderEvent } from 'react-native'

let lastTouchAt = 0
window.addEventListener('pointerdown', ({ timeStamp }) => (lastTouchAt = timeStamp), true)

/** When the last finger came down. Its `click` comes when it lifts, and late on a busy phone. */
export const touchedAt = () => lastTouchAt

export const now = () => performance.now()

/** Keys and screen readers click at 0, 0 with the detail 0: such a tap lies near no other. */
export function tapOf(event: GestureResponderEvent) {
  const { detail, pageX, pageY } = event as unknown as MouseEvent
  return { x: detail > 0 ? pageX : Number.NaN, y: pageY, at: lastTouchAt, handledAt: now() }
}
