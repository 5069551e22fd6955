import { limits } from '../limits'
import { PhoneTime, type TimeShare, Turns } from './turns'

let now = 0
let turns: Turns
const PIECE_MS = 10

beforeEach(() => {
  jest.spyOn(performance, 'now').mockImplementation(() => now)
  turns = new Turns(() => {})
})
afterEach(() => {
  turns.end()
  jest.restoreAllMocks()
})

/** A phone that asks for `count` pieces of work at once; answers how many are done. */
function ask(address: TimeShare, count: number) {
  const asked = { done: 0 }
  const phone = new PhoneTime(address)
  for (let piece = 0; piece < count; piece++) {
    turns.do(phone, () => {
      now += PIECE_MS + Math.random()
      asked.done += 1
    })
  }
  return asked
}

async function pass(count: number) {
  for (let turn = 0; turn < count; turn++) await new Promise(setImmediate)
}

test('one that asks for little waits for a piece or two of what others want', async () => {
  const [home, school] = [turns.newAddress(), turns.newAddress()]
  const player = new PhoneTime(school)
  for (let phone = 0; phone < 50; phone++) ask(school, 1000)
  await pass(200)
  for (let move = 0; move < 5; move++) {
    for (let newcomer = 0; newcomer < 50; newcomer++) ask(school, 1000)
    let isDone = false
    turns.do(player, () => {
      isDone = true
    })
    const stranger = ask(home, 1)
    await pass(3)
    expect([isDone, stranger.done]).toEqual([true, 1])
  }
})

test('who has used up its time waits until some has come back', async () => {
  const greedy = ask(turns.newAddress(), 1000)
  await pass(300)
  const atOnce = greedy.done * PIECE_MS
  expect(atOnce).toBeGreaterThanOrEqual(limits.TIME_MS)
  expect(atOnce).toBeLessThan(limits.TIME_MS * 1.2)

  now += 1000
  await new Promise((resolve) => setTimeout(resolve, 300))
  const later = greedy.done * PIECE_MS - atOnce
  expect(later).toBeGreaterThan(limits.TIME_PER_SECOND_MS / 2)
  expect(later).toBeLessThan(limits.TIME_PER_SECOND_MS * 1.5)
})
