import type { GestureResponderEvent } from 'react-native'

let touchedAt = 0
window.addEventListener('pointerdown', ({ timeStamp }) => (touchedAt = timeStamp), true)

/** When the last finger came down. Its `click` comes when it lifts, and late on a busy phone. */
export const lastTouchAt = () => touchedAt

/** Keys and screen readers click at 0, 0 with the detail 0: such a tap lies near no other. */
export function tapOf(event: GestureResponderEvent) {
  const { detail, pageX, pageY } = event as unknown as MouseEvent
  return {
    x: detail > 0 ? pageX : Number.NaN,
    y: pageY,
    at: touchedAt,
    heardAt: performance.now(),
  }
}
