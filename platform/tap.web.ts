import type { GestureResponderEvent } from 'react-native'

let lastTouchAt = 0
window.addEventListener('pointerdown', ({ timeStamp }) => (lastTouchAt = timeStamp), true)

/** When the last finger came down. Its `click` comes when it lifts, and late on a busy phone. */
export const touchedAt = () => lastTouchAt

export const now = () => performance.now()

/**
 * A finger rests on a button for up to this long. What its click takes beyond that is the delay of a busy
 * phone: until then the player has seen nothing, and may have tapped again.
 */
const LIFTED_WITHIN_MS = 150

/**
 * Keys click with the detail 0. Screen readers click like a finger, but in Chrome with the mouse button
 * still down, and in Firefox without a pointer.
 */
export function isByFinger(press: object): boolean {
  const { detail, buttons, pointerType } = press as PointerEvent
  const isReaderInChrome = pointerType === 'mouse' && buttons === 1
  return detail > 0 && !isReaderInChrome && pointerType !== ''
}

/** What no finger has pressed lies near no other tap. */
export function tapOf(event: GestureResponderEvent) {
  // A key on what is no `<button>` brings the browser's own event.
  const press = event.nativeEvent ?? event
  const x = isByFinger(press) ? press.pageX : Number.NaN
  const handledAt = Math.max(lastTouchAt, now() - LIFTED_WITHIN_MS)
  return { x, y: press.pageY, at: lastTouchAt, handledAt }
}
