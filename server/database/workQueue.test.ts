import { PhoneTime, type TimeShare, WorkQueue } from './workQueue'

let now = 0
let workQueue: WorkQueue
const PIECE_MS = 10

beforeEach(() => {
  jest.spyOn(performance, 'now').mockImplementation(() => now)
  workQueue = new WorkQueue(() => {})
})
afterEach(() => {
  workQueue.end()
  jest.restoreAllMocks()
})

/** A phone that asks for `count` pieces of work at once; answers how many are done. */
function ask(address: TimeShare, count: number) {
  const asked = { done: 0 }
  const phone = new PhoneTime(address)
  for (let piece = 0; piece < count; piece++) {
    workQueue.do(phone, () => {
      now += PIECE_MS + Math.random()
      asked.done += 1
    })
  }
  return asked
}

async function pass(count: number) {
  for (let loop = 0; loop < count; loop++) await new Promise(setImmediate)
}

test('one that asks for little waits for a piece or two of what others want', async () => {
  const [home, school] = [workQueue.newAddress(), workQueue.newAddress()]
  const player = new PhoneTime(school)
  for (let phone = 0; phone < 50; phone++) ask(school, 1000)
  await pass(200)
  for (let move = 0; move < 5; move++) {
    for (let newcomer = 0; newcomer < 50; newcomer++) ask(school, 1000)
    let isDone = false
    workQueue.do(player, () => {
      isDone = true
    })
    const stranger = ask(home, 1)
    await pass(3)
    expect([isDone, stranger.done]).toEqual([true, 1])
  }
})

test('nobody waits while the server has nothing else to do, however much somebody asks for', async () => {
  const drawer = ask(workQueue.newAddress(), 1000)
  await pass(1000)
  expect(drawer.done).toBe(1000)
})

test('what a phone gets done in a row is sent together, and before anybody else is served', async () => {
  const done: string[] = []
  const note = (what: string) => () => void done.push(what)
  workQueue = new WorkQueue(note('sent'))
  const drawer = new PhoneTime(workQueue.newAddress())
  const player = new PhoneTime(workQueue.newAddress())
  for (let piece = 0; piece < 3; piece++) workQueue.do(drawer, note('stroke'))
  await pass(1)
  workQueue.do(drawer, note('stroke'))
  workQueue.do(player, note('tap'))
  await pass(1)
  expect(done.join(' ')).toBe('stroke stroke stroke sent stroke sent tap sent')
})
