import { pageAfterSwipe, speedOf, type Trace, traced } from './pages'

const LAST = 2

test.each([
  ['a short flick turns the page', 0, 0.1, 300, 1],
  ['and back', 1, 0.9, -300, 0],
  ['a short way without speed springs back', 0, 0.4, 20, 0],
  ['a long one without speed turns the page', 0, 0.6, 0, 1],
  ['who flicks back stays where they were', 0, 0.6, -300, 0],
  ['nobody skips a page', 0, 1.2, 3000, 1],
  ['nothing comes after the last one', 2, 2.1, 300, 2],
])('%s', (_what, began, position, speed, rests) => {
  expect(pageAfterSwipe(began, position, speed, LAST)).toBe(rests)
})

test.each([
  ['a steady finger that is reported at uneven times', [4, 11, 12, 15, 18, 21, 33, 48], 48, 1591],
  ['one that rests before it lifts', [10, 20, 30], 1030, 20],
])('the speed of %s', (_which, times, liftedAt, expected) => {
  let traces: readonly Trace[] = []
  let x = 0
  for (const at of times) {
    x += 10
    traces = traced(traces, x, at)
  }
  expect(speedOf(traces, x, liftedAt)).toBeCloseTo(expected, 0)
})
