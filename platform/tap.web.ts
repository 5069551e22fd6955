import type { GestureResponderEvent } from 'react-native'

/** When the last finger came down: a busy phone hears of it late, and its `click` comes later still. */
let touchedAt = 0
window.addEventListener('pointerdown', ({ timeStamp }) => (touchedAt = timeStamp), true)

/** Keys and screen readers press at 0, 0. They count no clicks, and get no place, which is near to none. */
export function tapOf(event: GestureResponderEvent) {
  const { detail, pageX, pageY } = event as unknown as MouseEvent
  const isByFinger = detail > 0
  return {
    x: isByFinger ? pageX : Number.NaN,
    y: pageY,
    at: touchedAt,
    heardAt: performance.now(),
  }
}
