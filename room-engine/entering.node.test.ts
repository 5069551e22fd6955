import { Party, type Phone } from './testing/Party'

const party = new Party()
let ann: Phone
let ben: Phone
beforeAll(async () => {
  await party.start()
  ann = await party.phoneOnMobileNetwork('Ann')
  ben = await party.phone('Ben')
})
afterAll(() => party.stop())
afterEach(() => party.disperse())

test.each(['', 'ABC', 'abcd', 'AB/D', 'ABCO', '../X', 'ABCDE', 'ZZZZ'])(
  'there is no room "%s"',
  async (code) => {
    expect(await ben.rooms.joinRoom(code, 'Ben')).toEqual({ ok: false, error: 'not_found' })
    expect(ben.errors).toEqual([])
  },
)

test.each([
  ['without a connection', () => ann.loseConnection()],
  ['on a silent connection', () => ann.fallSilent()],
])('%s the player hears of it after 20 seconds, and may try again', async (_case, lose) => {
  await lose()
  const entry = ann.rooms.createRoom('Ann')
  await party.advance(10_000)
  const impatient = ann.rooms.createRoom('Ann')
  await party.advance(20_000)
  const failure = { ok: false, error: 'network', networkCause: 'connect_timeout' }
  expect(await Promise.all([entry, impatient])).toEqual([failure, failure])
  expect(ann.errors).toEqual(Array(2).fill('create_room: connect_timeout'))
  await ann.wakeUp()
  expect(await ann.rooms.createRoom('Ann')).toMatchObject({ ok: true, rejoined: false })
})

test('a connection that died without a word while the player typed is replaced at once', async () => {
  await ann.ping()
  ann.fallSilent()
  ann.networkComesBack()
  // The clock stands still: nobody looks after the connection by the way.
  expect(await ann.rooms.createRoom('Ann')).toMatchObject({ ok: true })
  await ann.wakeUp()
})

test('while one entry is under way, another waits, and never leads into a second room', async () => {
  const code = await party.gather(ann)
  const entries = [ben.rooms.createRoom('Ben'), ben.rooms.joinRoom(code, 'Ben')]
  expect(await Promise.all(entries)).toEqual([expect.objectContaining({ ok: true }), null])
  await party.settle()
  expect(ben.state.isHost).toBe(true)
  expect(Object.keys(ann.state.players)).toEqual([ann.uid])
})

test('joining twice makes one player', async () => {
  const code = await party.gather(ann)
  const entries = [ben.rooms.joinRoom(code, 'Ann'), ben.rooms.joinRoom(code, 'Ann')]
  expect(await Promise.all(entries)).toMatchObject([{ rejoined: false }, { rejoined: true }])
  await party.settle()
  expect(
    Object.values(ann.state.players)
      .map(({ name }) => name)
      .sort(),
  ).toEqual(['Ann', 'Ann 2'])
})

test('who leaves while they are on their way back gives up their seat, and may go elsewhere at once', async () => {
  const code = await party.gather(ann, ben)
  const leaving = new AbortController()
  const entries = [ben.rooms.joinRoom(code, 'Ben', leaving.signal), ben.rooms.createRoom('Ben')]
  leaving.abort()
  expect(await Promise.all(entries)).toEqual([null, expect.objectContaining({ ok: true })])
  await party.settle()
  expect(Object.keys(ann.state.players)).toEqual([ann.uid])
  expect(ben.state.code).not.toBe(code)
})

test('a host who leaves before the room has reached their phone closes it all the same', async () => {
  const code = await party.gather(ann, ben)
  await ann.rooms.joinRoom(code, 'Ann')
  ann.rooms.leaveRoom()
  await party.settle()
  expect(ben.state.endedReason).toBe('hostLeft')
})
