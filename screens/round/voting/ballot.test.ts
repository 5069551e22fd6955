import { type Ballot, toggle } from './ballot'

const tap = (required: number, ids: string) =>
  [...ids].reduce<Ballot>((ballot, id) => toggle(ballot, id, required), []).join('')

test.each([
  ['a single choice moves', 1, 'ab', 'b'],
  ['a single choice stays when tapped again', 1, 'aa', 'a'],
  ['a full ballot takes no more', 2, 'abc', 'ab'],
  ['a choice taken back makes room, and a new one stands last', 2, 'abaca', 'bc'],
  ['a choice made again stands last', 2, 'abaa', 'ba'],
])('%s', (_rule, required, taps, ballot) => {
  expect(tap(required, taps)).toBe(ballot)
})
