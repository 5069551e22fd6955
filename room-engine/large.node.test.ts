import { Party, type Phone } from './testing/Party'
import { settings } from './testing/sampleRoom'

// The most players a room takes, all in this one process. On a quiet computer 99 of 100 changes
// reach the other phones within 15 ms: ROOM_LIMIT_MS=15 holds them to that.
const LIMIT_MS = Number(process.env.ROOM_LIMIT_MS ?? 250)
const PLAYERS = 20
const CHANGES = 100

const party = new Party()
const guests: Phone[] = []
let host: Phone
beforeAll(async () => {
  await party.start()
  host = await party.phone('Host')
  while (guests.length < PLAYERS - 1) guests.push(await party.phone(`Guest ${guests.length}`))
  party.random = () => 0
  await party.gather(host, ...guests)
})
afterAll(() => party.stop())

test('one player more is one too many', async () => {
  const late = await party.phone('Late')
  expect(await late.rooms.joinRoom(host.state.code ?? '', 'Late')).toEqual({
    ok: false,
    error: 'full',
  })
})

test('a screen sees a change only in what has changed', async () => {
  const [coming, staying] = guests
  const before = host.state
  await coming?.loseConnection()
  await party.settle()
  expect(host.state.players[coming?.uid ?? '']?.connected).toBe(false)
  expect(host.state.players[staying?.uid ?? '']).toBe(before.players[staying?.uid ?? ''])
  expect(host.state.meta).toBe(before.meta)
  await coming?.findConnection()
  await party.settle()
})

test(`a round starts, and strokes and pauses reach everybody within ${LIMIT_MS} ms`, async () => {
  await host.rooms.startGame(settings({ gameMode: 'drawing' }))
  await party.settle()
  expect(guests.filter((phone) => phone.state.myRole)).toHaveLength(PLAYERS - 1)
  await Promise.all(party.phones.map((phone) => phone.rooms.acknowledgeRole()))
  await party.settle()

  const delays: number[] = []
  let sentAt = 0
  const arrived = () => delays.push(performance.now() - sentAt)
  for (const phone of guests) {
    phone.rooms.subscribeLiveStroke(arrived)
    let wasPaused = false
    phone.store.subscribe(() => {
      const isPaused = phone.state.drawingTurn?.pausedAt !== undefined
      if (isPaused !== wasPaused) arrived()
      wasPaused = isPaused
    })
  }
  let svg = 'M0 0'
  for (let change = 0; change < CHANGES; change++) {
    svg += `L${change}.25 ${change}.75`
    sentAt = performance.now()
    if (change % 10 === 0) await host.rooms.pauseDrawingTurn()
    else if (change % 10 === 5) await host.rooms.resumeDrawingTurn()
    else host.rooms.publishLiveStroke({ svg, color: '#000000', width: 4 })
    await new Promise((resolve) => setTimeout(resolve, 20))
  }
  expect(delays).toHaveLength(CHANGES * guests.length)
  const slowest = delays.sort((one, other) => one - other)[Math.floor(delays.length * 0.99)]
  expect(slowest).toBeLessThan(LIMIT_MS)
})
