import { until } from '@/server/testing'
import { Party, type Phone } from './testing/Party'
import { settings } from './testing/sampleRoom'

const party = new Party()
let ann: Phone
let ben: Phone
let cleo: Phone
let dan: Phone
beforeAll(async () => {
  await party.start()
  ann = await party.phone('Ann')
  ben = await party.phoneOnMobileNetwork('Ben')
  cleo = await party.phone('Cleo')
  dan = await party.phone('Dan')
})
afterAll(() => party.stop())
afterEach(() => party.disperse())

const guests = () => [ben, cleo, dan]
const all = <Value>(value: Value) => guests().map(() => value)
const hosts = () =>
  party.phones.filter((phone) => phone.isOnline && phone.state.isHost).map(({ name }) => name)
const acknowledge = async (phones: readonly Phone[]) => {
  await Promise.all(phones.map((phone) => phone.rooms.acknowledgeRole()))
  await party.settle()
}
const vote = async (phones: readonly Phone[]) => {
  await Promise.all(phones.map((phone) => phone.rooms.submitVote(ben.uid)))
  await party.settle()
}

const classic = settings()
const drawing = settings({ gameMode: 'drawing', drawingRounds: 1 })
const inRoleReveal = async () => {
  await ann.rooms.startGame(classic)
  await party.settle()
}
const inDiscussion = async () => {
  await inRoleReveal()
  await acknowledge(party.phones)
}
const inDrawing = async () => {
  await ann.rooms.startGame(drawing)
  await party.settle()
  await acknowledge(party.phones)
}
const inVoting = async () => {
  await inDiscussion()
  ann.rooms.startVoting()
  await party.settle()
}
const inResults = async () => {
  await inVoting()
  await vote(party.phones)
}

test.each<[string, () => Promise<void>, number]>([
  ['lobby', async () => {}, 600_500],
  ['roleReveal', inRoleReveal, 25_500],
  ['discussion', inDiscussion, 25_500],
  ['drawing', inDrawing, 25_500],
  ['voting', inVoting, 25_500],
  ['results', inResults, 300_500],
])(
  'the host vanishes in the phase "%s", and the next player leads the round on',
  async (phase, reach, graceMs) => {
    await party.gather(ann, ben, cleo, dan)
    await reach()
    expect(guests().map((phone) => phone.phaseName)).toEqual(all(phase))

    await ann.fallAsleep()
    await party.advance(graceMs - 1)
    expect(hosts()).toEqual([])
    await party.advance(1)
    expect(hosts()).toEqual(['Ben'])

    if (phase === 'lobby' || phase === 'results') {
      await ben.rooms.startGame(classic)
      await party.settle()
    }
    await acknowledge(guests())
    await party.advance(150_000)
    await vote(guests())
    await party.advance(50_000)
    expect(guests().map((phone) => phone.phaseName)).toEqual(all('results'))

    await ann.wakeUp()
    await party.settle()
    expect(hosts()).toEqual(['Ben'])
    expect(ann.phaseName).toBe('results')
    expect(ben.state.players[ann.uid]?.connected).toBe(true)
    expect(guests().flatMap((phone) => phone.errors)).toEqual([])
  },
)

test('two phones claim at the same moment: one of them leads, the other follows', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  await ann.fallAsleep()
  party.clock.sleep(ben)
  party.clock.sleep(cleo)
  await party.advance(28_500)
  party.clock.wake(ben)
  party.clock.wake(cleo)
  await party.advance(0)

  expect(hosts()).toHaveLength(1)
  expect(guests().map((phone) => phone.state.meta?.hostUid)).toEqual(all(ben.state.meta?.hostUid))
  expect(ben.state.meta?.hostDisconnectedAt).toBeUndefined()
  await party.advance(100_000)
  expect(guests().map((phone) => phone.phaseName)).toEqual(all('voting'))
})

test('a host who opens the app again in the middle of a drawing finds the drawing going on', async () => {
  const code = await party.gather(ann, ben, cleo, dan)
  await inDrawing()
  const drawer = ben.state.drawingTurn?.uid
  await party.advance(5000)
  expect(await ann.rooms.joinRoom(code, 'Ann')).toMatchObject({ ok: true, rejoined: true })
  await party.settle()
  expect(ben.phaseName).toBe('drawing')
  expect(ann.state.drawingTurn?.uid).toBe(drawer)
  expect(ann.state.isHost).toBe(true)
  await party.advance(17_000)
  expect(ben.state.drawingTurn?.index).toBe(1)
})

test('a host who is back in time stays the host', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  await ann.loseConnection()
  await party.advance(20_000)
  expect(ann.state.reconnecting).toBe(true)
  await ann.findConnection()
  await party.advance(30_000)
  expect(hosts()).toEqual(['Ann'])
  expect(ben.state.meta?.hostDisconnectedAt).toBeUndefined()
})

test.each([
  ['their role', inRoleReveal, acknowledge],
  ['their vote', inVoting, vote],
])(
  'a host who comes back after everybody else still has time for %s',
  async (_what, reach, act) => {
    await party.gather(ann, ben, cleo, dan)
    await reach()
    const { phaseName } = ben
    await ann.loseConnection()
    await act(guests())
    await ann.findConnection()
    await party.settle()
    expect(ben.phaseName).toBe(phaseName)
    await act([ann])
    expect(ben.phaseName).not.toBe(phaseName)
  },
)

test('a host whose connection breaks while a round begins plays in it too', async () => {
  await party.gather(ann, ben, cleo, dan)
  let bringWord = () => {}
  party.wordsFetched = new Promise((resolve) => {
    bringWord = resolve
  })
  const started = ann.rooms.startGame(classic)
  await ann.loseConnection()
  bringWord()
  await ann.findConnection()
  await started
  await party.settle()
  expect(ann.state.myRole).not.toBeNull()
})

test('a host who was away hears who is back before ending a vote', async () => {
  await party.gather(ben, ann, cleo, dan)
  await ben.rooms.startGame(classic)
  await party.settle()
  await acknowledge(party.phones)
  ben.rooms.startVoting()
  await party.settle()
  await vote([ben, cleo, dan])
  await ann.loseConnection()
  await party.settle()
  await ben.goDark()
  await ann.findConnection()
  await party.advance(12_000)
  await ben.wakeUp()
  await party.advance(1000)
  expect(ann.phaseName).toBe('voting')
  await vote([ann])
  expect(ann.phaseName).toBe('results')
})

test.each<[string, number, () => unknown]>([
  ['the time runs out', 30_000, () => {}],
  ['the host calls the vote', 10_000, () => ben.rooms.startVoting()],
])('on a silent connection nothing is decided: %s', async (_when, silentMs, act) => {
  await party.gather(ben, ann, cleo, dan)
  await ben.rooms.startGame(classic)
  await party.settle()
  await acknowledge(party.phones)
  await party.advance(100_000)
  ben.fallSilent()
  act()
  await party.advance(silentMs)
  expect(ben.phaseName).toBe('discussion')
  await ben.wakeUp()
  await party.settle()
  expect(ann.phaseName).toBe('voting')
  expect((ann.state.phase?.endsAt ?? 0) - Date.now()).toBe(30_000)
})

test('a host whose connection comes back haltingly still ends the discussion', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  await ann.loseConnection()
  party.greetingTakesMs = 2000
  await ann.findConnection()
  await party.settle()
  party.greetingTakesMs = 0
  await party.advance((ann.state.phase?.endsAt ?? 0) - Date.now() + 3000)
  expect(ben.phaseName).toBe('voting')
})

test('a host who closes one of two pages is still there in the other one', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  // What the database writes for the closed page.
  await ann.client.database.update(`rooms/${ann.state.code}`, {
    [`players/${ann.uid}/connected`]: false,
    'meta/hostDisconnectedAt': Date.now(),
  })
  await party.settle()
  expect(ben.state.players[ann.uid]?.connected).toBe(true)
  await party.advance(30_000)
  expect(hosts()).toEqual(['Ann'])
})

test('votes that a host has slept through are counted', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inVoting()
  await ann.rooms.submitVote(cleo.uid)
  await party.advance(6000)
  await ann.fallAsleep()
  await vote(guests())
  await party.advance(24_400)
  await ann.wakeUp()
  await party.settle()
  expect(ann.state.round?.results?.votedOutUids).toEqual({ [ben.uid]: true })
  expect(hosts()).toEqual(['Ann'])
})

test('a phone that was away believes in a host who is there, however late it wakes up', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  await ann.loseConnection()
  await party.advance(1000)
  await ben.goDark()
  await ann.findConnection()
  await party.advance(70_000)
  // Their timers are overdue, and all that their phone knows is that the host is gone.
  party.clock.wake(ben)
  await party.advance(2000)
  expect(ben.state.meta?.hostDisconnectedAt).toBeDefined()
  expect(ben.state.endedReason).toBeNull()
  await ben.wakeUp()
  await party.advance(2000)
  expect(hosts()).toEqual(['Ann'])
  expect(ben.phaseName).toBe('discussion')
})

test('when all phones lay dark for long, the first who is back leads the round on', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  for (const phone of [ann, ...guests()]) await phone.fallAsleep()
  await party.advance(75_000)
  await cleo.wakeUp()
  await party.advance(1000)
  expect(hosts()).toEqual(['Cleo'])
  for (const phone of [ann, ben, dan]) await phone.wakeUp()
  await party.advance(50_000)
  expect(party.phones.map((phone) => phone.phaseName)).toEqual(Array(4).fill('voting'))
  expect(party.phones.map((phone) => phone.state.endedReason)).toEqual(Array(4).fill(null))
})

test('when nobody takes over in time, the room ends for whoever notices too late', async () => {
  const code = await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  await ann.fallAsleep()
  for (const phone of guests()) party.clock.sleep(phone)
  await party.advance(46_000)
  for (const phone of guests()) party.clock.wake(phone)
  await party.advance(0)
  expect(guests().map((phone) => phone.state.endedReason)).toEqual(all('hostAbsent'))
  const isThere = (phone: Phone) =>
    phone.client.database.get(`rooms/${code}/players/${phone.uid}/connected`)
  expect(await Promise.all(guests().map(isThere))).toEqual(all(false))
})

test('a former host who closes the room without knowing better has left it', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  await ann.loseConnection()
  await party.advance(30_000)
  ann.rooms.leaveRoom()
  await ann.findConnection()
  await party.settle()
  expect(ben.state.players[ann.uid]?.left).toBe(true)
  expect(guests().map((phone) => phone.phaseName)).toEqual(all('discussion'))
})

test('a phone whose connection has died without a word finds back by itself', async () => {
  await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  ben.fallSilent()
  ann.rooms.startVoting()
  await party.advance(14_000)
  ben.networkComesBack()
  expect(ben.phaseName).toBe('discussion')
  await party.advance(1000)
  await until(() => ben.phaseName === 'voting')
})

test('a round begins at once on a connection that has died without a word', async () => {
  await party.gather(ben, ann, cleo, dan)
  ben.fallSilent()
  ben.networkComesBack()
  // The clock stands still: nobody looks after the connection by the way.
  await ben.rooms.startGame(classic)
  await party.settle([ann])
  expect(ann.phaseName).toBe('roleReveal')
})

test('the room ends for a player who is sent away, and for all when the host leaves', async () => {
  const code = await party.gather(ann, ben, cleo, dan)
  await ben.rooms.kickPlayer(dan.uid)
  await party.settle()
  expect(dan.state.endedReason).toBeNull()
  await ann.rooms.kickPlayer(dan.uid)
  await party.settle()
  expect(dan.state.endedReason).toBe('kicked')
  expect(await dan.rooms.joinRoom(code, 'Dan')).toMatchObject({ ok: true, rejoined: false })

  const otherWindow = party.secondWindowOf(ben)
  await otherWindow.rooms.joinRoom(code, 'Ben')
  await party.settle()
  ben.rooms.leaveRoom()
  await party.settle()
  expect(ben.state.code).toBeNull()
  expect(otherWindow.state.endedReason).toBe('left')
  expect(Object.keys(ann.state.players).sort()).toEqual([ann.uid, cleo.uid, dan.uid].sort())

  ann.rooms.leaveRoom()
  await party.settle()
  expect([cleo, dan].map((phone) => phone.state.endedReason)).toEqual(['hostLeft', 'hostLeft'])
  expect(await ben.rooms.joinRoom(code, 'Ben')).toEqual({ ok: false, error: 'not_found' })
})

test('whoever leaves a round has left it in their other window too', async () => {
  const code = await party.gather(ann, ben, cleo, dan)
  await inDiscussion()
  const otherWindow = party.secondWindowOf(ben)
  await otherWindow.rooms.joinRoom(code, 'Ben')
  await party.settle()
  expect(otherWindow.phaseName).toBe('discussion')
  ben.rooms.leaveRoom()
  await party.settle()
  expect(otherWindow.state.endedReason).toBe('left')
  expect(ann.state.players[ben.uid]).toMatchObject({ left: true, connected: false })
})
