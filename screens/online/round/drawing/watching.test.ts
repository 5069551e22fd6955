import type { DrawingLive } from '@/core/onlineRoom'
import { nothingWatched, type Sight, watch } from './watching'

const pen = { color: 'red', width: 12 }
const path = (svg: string) => ({ svg, ...pen })
/** Every point is as long as its text: enough to see what was measured. */
const lengthOf = (svg: string) => svg.length

function live(current: string, ...finished: string[]): DrawingLive {
  const paths = finished.map(path)
  return { uid: 'a', paths, ...(current && { current: { chunks: {}, tail: current, ...pen } }) }
}

const watchAll = (...messages: DrawingLive[]) =>
  messages.reduce<Sight>(({ watched }, message) => watch(watched, message, lengthOf), {
    watched: nothingWatched,
  })

test('only what was added to a line is measured and grows', () => {
  const { line } = watchAll(live('M1 1L10 10'), live('M1 1L10 10L20 20'))
  expect(line).toMatchObject({ knownLength: 10, length: 10 + 'M10 10L20 20'.length })
})

test('a line that does not go on from the last one grows from its start', () => {
  expect(watchAll(live('M1 1L10 10'), live('M5 5L6 6')).line).toMatchObject({ knownLength: 0 })
})

test('a finished line stays whole where it grew, until the next one begins', () => {
  const finished = watchAll(live('M1 1L10 10'), live('', 'M1 1L10 10L11 11'))
  expect(finished.line).toEqual({ ...path('M1 1L10 10L11 11'), length: 0, knownLength: 0 })
  expect(finished.watched.finished).toHaveLength(1)
})

test.each([
  ['undone', live('', 'M1 1L2 2')],
  ['cleared', live('')],
])('a line that was %s goes', (_what, after) => {
  const sight = watchAll(live('', 'M1 1L2 2', 'M3 3L4 4'), after)
  expect(sight.line).toBeNull()
  expect(sight.watched.finished).toEqual(after.paths)
})

test('finished lines are handed on anew only when they have changed', () => {
  const first = watchAll(live('M5 5L6 6', 'M1 1L2 2'))
  const next = watch(first.watched, live('M5 5L6 6L7 7', 'M1 1L2 2'), lengthOf)
  expect(next.watched.finished).toBe(first.watched.finished)
})
