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

test('nobody waits while the server has nothing else to do, however much somebody asks for', async () => {
  const drawer = ask(turns.newAddress(), 1000)
  await pass(1000)
  expect(drawer.done).toBe(1000)
})
