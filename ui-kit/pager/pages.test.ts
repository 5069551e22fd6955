import { pageAfterSwipe } from './pages'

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
