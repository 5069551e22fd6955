import type { DrawingLive } from '@/core/onlineRoom'
import { hasUnseenRole } from './rules/players'
import { Party, type Phone } from './testing/Party'
import { settings } from './testing/sampleRoom'

const party = new Party()
let ann: Phone
let ben: Phone
let cleo: Phone
let dan: Phone
let eve: Phone
beforeAll(async () => {
  await party.start()
  ann = await party.phone('Ann')
  ben = await party.phone('Ben')
  cleo = await party.phone('Cleo')
  dan = await party.phone('Dan')
  eve = await party.phone('Eve')
})
afterAll(() => party.stop())
afterEach(() => party.disperse())

const everybody = () => [ann, ben, cleo, dan]
const phases = () => everybody().map((phone) => phone.phaseName)
const all = <Value>(value: Value) => everybody().map(() => value)
const errors = () => party.phones.flatMap((phone) => phone.errors)

const acknowledge = async () => {
  await Promise.all(everybody().map((phone) => phone.rooms.acknowledgeRole()))
  await party.settle()
}
const voteFor = async (target: Phone) => {
  await Promise.all(everybody().map((phone) => phone.rooms.submitVote(target.uid)))
  await party.settle()
}
const theImposter = () => {
  const imposter = everybody().find((phone) => phone.state.myRole?.isImposter)
  if (!imposter) throw new Error('Nobody is the imposter')
  return imposter
}

test('a classic round to its results, and another one', async () => {
  const code = await party.gather(ann, ben, cleo, dan)
  expect(phases()).toEqual(all('lobby'))
  const characters = Object.values(ben.state.players).map((player) => player.characterImageName)
  expect(new Set(characters).size).toBe(characters.length)

  await Promise.all([ann.rooms.startGame(), ann.rooms.startGame(), ben.rooms.startGame()])
  await party.settle()
  expect(phases()).toEqual(all('roleReveal'))
  expect(everybody().filter((phone) => phone.state.myRole?.isImposter)).toHaveLength(1)
  expect(await eve.rooms.joinRoom(code, 'Eve')).toEqual({ ok: false, error: 'in_progress' })
  const letIn = jest.fn()
  const stopWaiting = eve.rooms.awaitRoom(code, letIn)

  await acknowledge()
  expect(phases()).toEqual(all('discussion'))
  await party.advance(100_000)
  await ann.rooms.pauseDiscussion()
  await party.advance(300_000)
  expect(phases()).toEqual(all('discussion'))
  await Promise.all([ann.rooms.resumeDiscussion(), ann.rooms.resumeDiscussion()])
  await party.advance(20_000)
  expect(phases()).toEqual(all('discussion'))
  await party.advance(1000)
  expect(phases()).toEqual(all('voting'))

  const imposter = theImposter()
  await voteFor(imposter)
  expect(phases()).toEqual(all('results'))
  for (const { state } of everybody()) {
    expect(state.round?.results).toEqual({
      outcome: 'playersWin',
      imposterUids: { [imposter.uid]: true },
      votedOutUids: { [imposter.uid]: true },
      secretWord: expect.stringMatching(/^word-/),
    })
  }

  expect(letIn).not.toHaveBeenCalled()
  await ann.rooms.backToLobby()
  await party.settle()
  expect(letIn).toHaveBeenCalled()
  stopWaiting()
  await eve.rooms.joinRoom(code, ' ANN ')
  await party.settle()
  expect(eve.state.players[eve.uid]?.name).toBe('ANN 2')
  await ann.rooms.startGame()
  await party.settle()
  expect([...phases(), eve.phaseName]).toEqual([...all('roleReveal'), 'roleReveal'])
  expect(eve.state.phase?.round).toBe(1)
  expect(errors()).toEqual([])
})

test('while its word is on the way a round has not begun: whoever leaves is dealt nothing', async () => {
  const code = await party.gather(ann, ben, cleo, dan)
  let bringWord = () => {}
  party.wordsFetched = new Promise((resolve) => {
    bringWord = resolve
  })
  const started = ann.rooms.startGame()
  dan.rooms.leaveRoom()
  await party.settle()
  expect(await eve.rooms.joinRoom(code, 'Eve')).toMatchObject({ ok: true })
  bringWord()
  await started
  await party.settle()
  const dealtTo = [ann, ben, cleo, eve].map(({ uid }) => uid)
  expect(Object.keys(ann.state.round?.participantUids ?? {}).sort()).toEqual(dealtTo.sort())
  expect(await dan.rooms.joinRoom(code, 'Dan')).toEqual({ ok: false, error: 'in_progress' })
})

test('a drawing round: strokes show while they grow, late ones count, a sleeper catches up', async () => {
  party.random = () => 0
  await party.gather(ann, ben, cleo, dan)
  await ann.rooms.startGame(settings({ gameMode: 'drawing', drawingRounds: 1 }))
  await party.settle()
  await acknowledge()
  expect(phases()).toEqual(all('drawing'))
  expect(dan.state.drawingOrder).toEqual(everybody().map(({ uid }) => uid))

  const line = 'M0 0L1 1'
  const stroke = { svg: line, color: '#ff0000', width: 4 }
  const seen: (DrawingLive | null)[] = []
  ben.rooms.subscribeLiveStroke((live) => seen.push(live))
  cleo.rooms.publishLiveStroke(stroke)
  ann.rooms.publishLiveStroke(stroke)
  await party.settle()
  ann.rooms.publishLiveStroke({ ...stroke, svg: `${line}L2 2` })
  await party.settle()
  ann.rooms.commitLiveStroke(stroke)
  await party.settle()
  expect(seen.map((live) => [live?.current?.tail, live?.paths.length])).toEqual([
    [line, 0],
    [`${line}L2 2`, 0],
    [undefined, 1],
  ])

  expect(await cleo.rooms.submitTurn([stroke])).toBe(false)
  expect(await ann.rooms.submitTurn([stroke])).toBe(true)
  await party.settle()
  expect(everybody().map((phone) => phone.state.drawingTurn?.uid)).toEqual(all(ben.uid))

  // Ben's drawing leaves his phone when the others have gone on with what they had seen of it.
  await dan.fallAsleep()
  ben.rooms.commitLiveStroke(stroke)
  await party.settle()
  await ben.loseConnection()
  const submitted = ben.rooms.submitTurn([stroke, stroke])
  await party.advance(22_000)
  expect(ann.state.drawingTurn?.uid).toBe(cleo.uid)
  expect(cleo.state.drawingStrokes[1]?.paths).toEqual([stroke])
  await ben.findConnection()
  expect(await submitted).toBe(true)
  await party.settle()
  expect(cleo.state.drawingStrokes[1]?.paths).toEqual([stroke, stroke])

  await party.advance(44_000)
  expect(ann.phaseName).toBe('voting')
  await dan.wakeUp()
  await party.settle()
  expect(phases()).toEqual(all('voting'))
  expect(dan.state.drawingStrokes).toEqual(ann.state.drawingStrokes)

  await party.advance(45_500)
  expect(phases()).toEqual(all('results'))
  expect(ann.state.round?.results?.outcome).toBe('impostersWin')
  await ann.rooms.startGame()
  await party.settle()
  expect(phases()).toEqual(all('roleReveal'))
  expect(ann.state.drawingStrokes).toEqual({})
  expect(errors()).toEqual([])
})

test('a vote in the middle of a turn keeps what was drawn in it', async () => {
  party.random = () => 0
  await party.gather(ann, ben, cleo, dan)
  await ann.rooms.startGame(settings({ gameMode: 'drawing', drawingRounds: 2 }))
  await party.settle()
  await acknowledge()
  const finished = { svg: 'M0 0L1 1', color: '#ff0000', width: 4 }
  const growing = { ...finished, svg: 'M5 5L6 6' }
  await ann.rooms.submitTurn([])
  await party.settle()
  ben.rooms.commitLiveStroke(finished)
  ben.rooms.publishLiveStroke(growing)
  await party.settle()
  ann.rooms.startVoting()
  await party.settle()
  expect(phases()).toEqual(all('voting'))
  expect(cleo.state.drawingStrokes[1]?.paths).toEqual([finished, growing])
  expect(errors()).toEqual([])
})

test('a window in which nothing was drawn takes nothing from the drawing in the other one', async () => {
  party.random = () => 0
  const code = await party.gather(ann, ben, cleo, dan)
  const idle = party.secondWindowOf(ann)
  await idle.rooms.joinRoom(code, 'Ann')
  await ann.rooms.startGame(settings({ gameMode: 'drawing', drawingRounds: 2 }))
  await party.settle()
  await acknowledge()
  const line = { svg: 'M0 0L1 1', color: '#ff0000', width: 4 }
  const handIn = {
    drawn: () => ann.rooms.submitTurn(ann.rooms.drawnInTurn()),
    idle: () => idle.rooms.submitTurn([]),
  }
  for (const [turn, order] of [
    [0, [handIn.drawn, handIn.idle]],
    [4, [handIn.idle, handIn.drawn]],
  ] as const) {
    ann.rooms.commitLiveStroke(line)
    await party.settle()
    await Promise.all(order.map((hand) => hand()))
    await party.settle()
    expect(cleo.state.drawingStrokes[turn]?.paths).toEqual([line])
    for (const phone of [ben, cleo, dan]) {
      await phone.rooms.submitTurn([])
      await party.settle()
    }
  }
  expect(errors()).toEqual([])
})

test('a drawer who loads the page again in their turn goes on with their drawing', async () => {
  party.random = () => 0
  const code = await party.gather(ann, ben, cleo, dan)
  await ann.rooms.startGame(settings({ gameMode: 'drawing', drawingRounds: 1 }))
  await party.settle()
  await acknowledge()
  const line = (svg: string) => ({ svg, color: '#ff0000', width: 4 })
  ann.rooms.commitLiveStroke(line('M0 0L1 1'))
  ann.rooms.publishLiveStroke(line('M5 5L6 6'))
  await party.settle()

  let drawnAtFirst: unknown
  const stop = ann.store.subscribe(() => {
    if (ann.state.drawingTurn) drawnAtFirst ??= ann.rooms.drawnInTurn()
  })
  await ann.rooms.joinRoom(code, 'Ann')
  await party.settle()
  stop()
  expect(drawnAtFirst).toEqual([line('M0 0L1 1'), line('M5 5L6 6')])

  let seen: DrawingLive | null = null
  ben.rooms.subscribeLiveStroke((live) => {
    seen = live
  })
  ann.rooms.commitLiveStroke(line('M7 7L8 8'))
  await party.settle()
  expect(seen).toMatchObject({
    paths: [line('M0 0L1 1'), line('M5 5L6 6'), line('M7 7L8 8')],
  })
  await ann.rooms.submitTurn(ann.rooms.drawnInTurn())
  await party.settle()
  expect(ben.rooms.drawnInTurn()).toEqual([])
  expect(errors()).toEqual([])
})

test('a vote called while phones lie dark waits for them, and not for ever', async () => {
  const sleepers = [ben, cleo, dan, eve]
  await party.gather(ann, ...sleepers)
  await ann.rooms.startGame(settings())
  await party.settle()
  await eve.rooms.acknowledgeRole()
  await acknowledge()
  for (const phone of sleepers) await phone.fallAsleep()
  await party.advance(20_000)

  ann.rooms.startVoting()
  await party.settle()
  await ann.rooms.submitVote(ben.uid)
  await party.advance(8000)
  expect(ann.phaseName).toBe('voting')
  await ben.wakeUp()
  await party.advance(3000)
  expect(ann.phaseName).toBe('voting')
  await ben.rooms.submitVote(cleo.uid)
  await party.settle()
  expect(ann.phaseName).toBe('results')
  expect(ann.state.round?.votedUids).toEqual({ [ann.uid]: true, [ben.uid]: true })

  await cleo.wakeUp()
  await party.settle()
  expect(cleo.state.round?.results).toEqual(ann.state.round?.results)
  expect(errors()).toEqual([])
})

test('roles are waited for when phones have just gone dark, but the round goes on without them', async () => {
  await party.gather(ann, ben, cleo, dan)
  await ann.rooms.startGame(settings())
  await party.settle()
  await party.advance(15_000)
  await dan.fallAsleep()
  for (const phone of [ann, ben, cleo]) await phone.rooms.acknowledgeRole()
  await party.advance(9000)
  expect(ann.phaseName).toBe('roleReveal')
  await party.advance(2000)
  expect(ann.phaseName).toBe('discussion')

  await dan.wakeUp()
  await party.settle()
  const isUnseen = () => hasUnseenRole(dan.state.round, dan.uid)
  expect([isUnseen(), dan.state.myRole]).toEqual([true, expect.anything()])
  await dan.rooms.acknowledgeRole()
  await party.settle()
  expect([isUnseen(), dan.phaseName]).toEqual([false, 'discussion'])
  expect(errors()).toEqual([])
})

test.each([
  ['classic', { discussion: 120_500, voting: 30_500 }],
  ['drawing', { drawing: 88_000, voting: 45_500 }],
] as const)(
  'a %s round takes its time when the host puts the clock back',
  async (gameMode, takes) => {
    await party.gather(ann, ben, cleo, dan)
    await ann.rooms.startGame(settings({ gameMode, drawingRounds: 1 }))
    await party.settle()
    let behindMs = 3_600_000
    party.clock.putBack(ann, behindMs)
    await acknowledge()
    for (const [phase, ms] of Object.entries(takes)) {
      behindMs += 3_600_000
      party.clock.putBack(ann, behindMs)
      await party.advance(ms - 1)
      expect(phases()).toEqual(all(phase))
      await party.advance(1)
      expect(phases()).not.toContain(phase)
    }
    party.clock.putBack(ann, 0)
  },
)
