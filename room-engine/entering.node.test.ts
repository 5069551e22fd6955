import { Party, type Phone } from './testing/Party'

const party = new Party()
let ann: Phone
let ben: Phone
beforeAll(async () => {
  await party.start()
  ann = await party.phone('Ann')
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

test('without a connection the player hears of it after 20 seconds, and may try again', async () => {
  await ann.loseConnection()
  const entry = ann.rooms.createRoom('Ann')
  await party.turn(20_000)
  expect(await entry).toEqual({ ok: false, error: 'network', networkCause: 'connect_timeout' })
  expect(ann.errors).toEqual(['create_room: connect_timeout'])
  await ann.findConnection()
  expect(await ann.rooms.createRoom('Ann')).toMatchObject({ ok: true, rejoined: false })
})

test('who enters two rooms at once is in the second one, and the first is gone', async () => {
  const code = await party.gather(ann)
  const codes = new Set<string | null>()
  ben.store.subscribe(() => codes.add(ben.state.code))
  await Promise.all([ben.rooms.createRoom('Ben'), ben.rooms.joinRoom(code, 'Ben')])
  await party.settle()
  const [first, second] = codes
  expect([second, ben.state.code]).toEqual([code, code])
  expect(await ann.client.database.get(`rooms/${first}/meta`)).toBeNull()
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
