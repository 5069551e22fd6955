/** @jest-environment jsdom */
import type { GestureResponderEvent } from 'react-native'
import { hears } from './Pressable'

jest.mock('@/platform/tap', () => jest.requireActual('@/platform/tap.web'))

let clock = 0
beforeEach(() => {
  clock += 10_000
  jest.spyOn(performance, 'now').mockImplementation(() => clock)
})

/** The page handles a tap some time after the finger came down. */
function isHeard(at: number, handledAfter: number) {
  const touch = new Event('pointerdown')
  Object.defineProperty(touch, 'timeStamp', { value: at })
  window.dispatchEvent(touch)
  clock = at + handledAfter
  return hears({ detail: 1, pageX: 100, pageY: 100 } as unknown as GestureResponderEvent)
}

test.each([
  { taps: 'at a steady pace, with a finger that rests', every: 420, handledAfter: 120, heard: 3 },
  { taps: 'that follow quickly', every: 300, handledAfter: 60, heard: 1 },
  { taps: 'on a phone too busy to show anything', every: 700, handledAfter: 900, heard: 1 },
])('of three taps $taps, $heard are heard', ({ every, handledAfter, heard }) => {
  const start = clock
  const taps = [0, 1, 2].map((i) => isHeard(start + i * every, handledAfter))
  expect(taps.filter(Boolean)).toHaveLength(heard)
})
