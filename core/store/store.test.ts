import type { DrawingPath, RoomPhase } from '../onlineRoom'
import { createPlayers } from '../players'
import * as actions from '.'

const roster = (size: number) =>
  createPlayers(Array.from({ length: size }, (_, index) => `Player ${index}`))

const gameStore = (players = roster(6)) => {
  const store = actions.createStore()
  store.dispatch(actions.setPlayers(players))
  return { dispatch: store.dispatch, game: () => store.getState().game }
}

const PIZZA = { word: 'Pizza', hint: 'Delivery' }

test.each([
  [3, 2, 1],
  [2, 7, 2],
  [2, 0, 1],
])('with %i imposters set, a roster of %i has %i', (set, size, expected) => {
  const { dispatch, game } = gameStore([])
  dispatch(actions.updateGameSettings({ imposterCount: set, hasCustomImposterCount: true }))
  dispatch(actions.setPlayers(roster(size)))
  expect(game().gameSettings).toMatchObject({
    imposterCount: expected,
    hasCustomImposterCount: true,
  })
})

test('a word game counts towards the twist only while the twist is switched on', () => {
  const { dispatch, game } = gameStore()
  dispatch(actions.startGame(PIZZA))
  expect(game().mysteryTwistGamesPlayed).toBe(0)

  dispatch(actions.updateGameSettings({ mysteryTwistEnabled: true }))
  dispatch(actions.startGame(PIZZA))
  expect(game()).toMatchObject({ mysteryTwistGamesPlayed: 1, currentSecretWord: 'Pizza' })
  expect(game().mysteryTwistType).toBeUndefined()
  expect(game().players.map(({ name }) => name)).toContain(game().startingPlayerName)

  dispatch(actions.startGame(PIZZA))
  expect(game().mysteryTwistType).toBeDefined()

  dispatch(actions.updateGameSettings({ mysteryTwistEnabled: false }))
  dispatch(actions.startGame(PIZZA))
  expect(game().mysteryTwistType).toBeUndefined()
  expect(game().mysteryTwistGamesPlayed).toBe(2)
})

test('a questions game starts without answers and shows them in an order of its own', () => {
  const { dispatch, game } = gameStore()
  const [first] = game().players
  const playerId = first?.id ?? ''
  const pair = { question: 'Tea?', imposterQuestion: 'Coffee?' }
  dispatch(actions.startQuestionsGame(pair))
  dispatch(actions.submitAnswer({ playerId, answer: 'Green' }))
  dispatch(actions.submitAnswer({ playerId, answer: 'Black' }))
  expect(game().answers).toEqual({ [playerId]: 'Black' })

  dispatch(actions.startQuestionsGame(pair))
  expect(game()).toMatchObject({ answers: {}, currentSecretWord: 'Tea?' })
  expect([...game().answerOrder].sort()).toEqual(
    game()
      .players.map(({ id }) => id)
      .sort(),
  )
})

test('a deal that fails tells its caller and changes nothing', () => {
  const { dispatch, game } = gameStore([])
  const before = game()
  expect(() => dispatch(actions.startGame(PIZZA))).toThrow(
    'Cannot assign roles: no players provided',
  )
  expect(game()).toBe(before)
})

test('a fresh start keeps the settings and the count of twist games', () => {
  const { dispatch, game } = gameStore()
  dispatch(actions.updateGameSettings({ gameMode: 'drawing' }))
  dispatch(actions.setMysteryTwistGamesPlayed(7))
  dispatch(actions.finishVoting(['a']))
  const { gameSettings } = game()
  dispatch(actions.resetGame())
  expect(game()).toEqual({
    ...actions.createInitialGameState(),
    gameSettings,
    mysteryTwistGamesPlayed: 7,
  })
})

describe('the online room', () => {
  const phase: RoomPhase = { name: 'results', round: 3, roundKey: '3', changedAt: 1 }
  const entered = { code: 'ABCD', myUid: 'me', isHost: true }

  const roomStore = () => {
    const store = actions.createStore()
    return { dispatch: store.dispatch, room: () => store.getState().room }
  }

  test('entering another room leaves nothing of the last one', () => {
    const { dispatch, room } = roomStore()
    dispatch(actions.roomEntered(entered))
    dispatch(actions.phaseReceived(phase))
    dispatch(actions.resultsDismissed())
    dispatch(actions.roomEnded('kicked'))
    expect(room()).toMatchObject({ ...entered, resultsDismissedRound: 3, endedReason: 'kicked' })

    dispatch(actions.roomEntered({ ...entered, code: 'EFGH' }))
    expect(room()).toEqual({ ...actions.initialRoomState, ...entered, code: 'EFGH' })
    dispatch(actions.roomLeft())
    expect(room()).toEqual(actions.initialRoomState)
  })

  test('results that no phase shows cannot be dismissed', () => {
    const { dispatch, room } = roomStore()
    dispatch(actions.phaseReceived(phase))
    dispatch(actions.phaseReceived(null))
    dispatch(actions.resultsDismissed())
    expect(room()).toMatchObject({ phase: null, resultsDismissedRound: null })
  })

  test('a screen is told only of its own part', () => {
    const { dispatch, room } = roomStore()
    const paths: DrawingPath[] = [{ svg: 'M0 0', color: '#000000', width: 12 }]
    dispatch(actions.drawingStrokesReceived({ 0: { uid: 'me', paths, at: 1 } }))
    const before = room()
    dispatch(actions.reconnectingChanged(true))
    expect(room().drawingStrokes).toBe(before.drawingStrokes)
    expect(room().players).toBe(before.players)
  })
})
