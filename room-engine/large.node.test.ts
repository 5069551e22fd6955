import { MAX_PLAYERS } from '@/core/limits'
import { lower } from '@/server/testing'
import { Party, type Phone } from './testing/Party'
import { settings } from './testing/sampleRoom'

const CHANGES = 100

const party = new Party()
const guests: Phone[] = []
let host: Phone
beforeAll(async () => {
  // Who has to wait for it would wait for ever.
  lower('JOINS_PER_SECOND', 1e-6)
  await party.start()
  host = await party.phone('Host')
  while (guests.length < MAX_PLAYERS - 1) guests.push(await party.phone(`Guest ${guests.length}`))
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

test('friends who all leave the lobby and come back, twice in a row, never wait', async () => {
  const code = host.state.code ?? ''
  for (let time = 0; time < 2; time++) {
    for (const guest of guests) guest.rooms.leaveRoom()
    await party.settle()
    const joined = await Promise.all(guests.map((guest) => guest.rooms.joinRoom(code, guest.name)))
    expect(joined.filter((result) => result?.ok)).toHaveLength(guests.length)
  }
  await party.settle()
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

/** How much work one change may cost, in units of one plain question from every phone to the server. */
const TIMES_THE_WORK = 6

test('a round starts, and strokes and pauses reach everybody with little work', async () => {
  await host.rooms.startGame(settings({ gameMode: 'drawing' }))
  await party.settle()
  expect(guests.filter((phone) => phone.state.myRole)).toHaveLength(MAX_PLAYERS - 1)
  await Promise.all(party.phones.map((phone) => phone.rooms.acknowledgeRole()))
  await party.settle()

  let missing = 0
  let everybodyKnows = () => {}
  const arrived = () => {
    missing--
    if (missing === 0) everybodyKnows()
  }
  for (const phone of guests) {
    phone.rooms.subscribeLiveStroke(arrived)
    let wasPaused = false
    phone.store.subscribe(() => {
      const isPaused = phone.state.drawingTurn?.pausedAt !== undefined
      if (isPaused !== wasPaused) arrived()
      wasPaused = isPaused
    })
  }
  const reachEverybody = (change: () => unknown) =>
    new Promise<void>((resolve) => {
      missing = guests.length
      everybodyKnows = resolve
      change()
    })

  const work: Record<'stroke' | 'pause' | 'question', number[]> = {
    stroke: [],
    pause: [],
    question: [],
  }
  let svg = 'M0 0'
  for (let change = 0; change < CHANGES; change++) {
    svg += `L${change}.25 ${change}.75`
    const stroke = { svg, color: '#000000', width: 4 }
    if (change % 10 === 0) {
      work.pause.push(await workOf(() => reachEverybody(() => host.rooms.pauseDrawingTurn())))
    } else if (change % 10 === 5) {
      work.pause.push(await workOf(() => reachEverybody(() => host.rooms.resumeDrawingTurn())))
    } else {
      work.stroke.push(
        await workOf(() => reachEverybody(() => host.rooms.publishLiveStroke(stroke))),
      )
    }
    await party.settle()
    work.question.push(await workOf(() => Promise.all(guests.map((phone) => phone.ping()))))
  }
  const limit = median(work.question) * TIMES_THE_WORK
  expect(median(work.stroke)).toBeLessThan(limit)
  expect(median(work.pause)).toBeLessThan(limit)
})

/** The processor's time, which other programs on a busy computer don't stretch as they do the clock's. */
async function workOf(step: () => Promise<unknown>): Promise<number> {
  const before = process.cpuUsage()
  await step()
  const { user, system } = process.cpuUsage(before)
  return user + system
}

const median = (values: readonly number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? Infinity
