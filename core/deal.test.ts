import { CHARACTER_THEMES } from './characters'
import { assignQuestions, assignRoles, type RoleDealOptions } from './deal'
import { createPlayers, type GamePlayer } from './players'
import { ShowcaseMode, showcaseMode } from './showcase'
import { seededRandom } from './testing/seededRandom'

const roster = (size: number) =>
  createPlayers(Array.from({ length: size }, (_, index) => `Player ${index}`))

const wordGame = (changes: Partial<RoleDealOptions> = {}): RoleDealOptions => ({
  players: roster(5),
  imposterCount: 2,
  secretWord: 'Pizza',
  hint: 'Delivery',
  hintsEnabled: true,
  mysteryTwistEnabled: false,
  mysteryTwistGamesPlayed: 0,
  ...changes,
})

const cards = (players: readonly GamePlayer[]) =>
  players.map(({ isImposter, secretWord, hint }) => ({ isImposter, secretWord, hint }))

test.each([
  [0, 1, 'Cannot assign roles: no players provided'],
  [3, 0, 'Invalid imposter count: 0. Must be between 1 and 2'],
  [3, 3, 'Invalid imposter count: 3. Must be between 1 and 2'],
])('%i players with %i imposters are refused, twist or not', (size, imposterCount, message) => {
  const players = roster(size)
  const twist = { mysteryTwistEnabled: true, mysteryTwistGamesPlayed: 1 }
  expect(() => assignRoles(wordGame({ players, imposterCount, ...twist }))).toThrow(message)
  expect(() =>
    assignQuestions({ players, imposterCount, question: '?', imposterQuestion: '??' }),
  ).toThrow(message)
})

test('an ordinary deal forgets the last one and gives each player only what is theirs', () => {
  const random = seededRandom(2)
  let { players } = assignRoles(wordGame({ secretWord: 'Old', hint: 'Older' }), random)
  const timesImposter = players.map(() => 0)
  for (let game = 0; game < 1000; game++) {
    const deal = assignRoles(wordGame({ players }), random)
    expect(deal).not.toHaveProperty('mysteryTwistType')
    players = deal.players
    players.forEach((player, seat) => {
      expect(cards([player])).toEqual([
        player.isImposter
          ? { isImposter: true, secretWord: undefined, hint: 'Delivery' }
          : { isImposter: false, secretWord: 'Pizza', hint: undefined },
      ])
      if (player.isImposter) timesImposter[seat] = (timesImposter[seat] ?? 0) + 1
    })
    expect(players.filter(({ isImposter }) => isImposter)).toHaveLength(2)
  }
  for (const times of timesImposter) expect(Math.abs(times - 400)).toBeLessThan(70)
})

test('without hints an imposter holds nothing', () => {
  const { players } = assignRoles(wordGame({ hintsEnabled: false }))
  for (const player of players.filter(({ isImposter }) => isImposter)) {
    expect(player.secretWord).toBeUndefined()
    expect(player.hint).toBeUndefined()
  }
})

describe('the mystery twist', () => {
  const twists = (changes: Partial<RoleDealOptions>) => {
    const random = seededRandom(3)
    const options = wordGame({ mysteryTwistEnabled: true, ...changes })
    return Array.from({ length: 2000 }, () => assignRoles(options, random)).filter(
      (deal) => deal.mysteryTwistType,
    )
  }

  test('never comes in the first game, always in the second, later in one of four', () => {
    expect(twists({ mysteryTwistGamesPlayed: 0 })).toHaveLength(0)
    expect(twists({ mysteryTwistGamesPlayed: 1 })).toHaveLength(2000)
    expect(twists({ mysteryTwistGamesPlayed: 2 }).length / 2000).toBeCloseTo(0.25, 1)
    expect(twists({ mysteryTwistEnabled: false, mysteryTwistGamesPlayed: 1 })).toHaveLength(0)
  })

  test('makes everybody an imposter or nobody', () => {
    const deals = twists({ mysteryTwistGamesPlayed: 1 })
    const everybody = deals.filter((deal) => deal.mysteryTwistType === 'allImposters')
    expect(everybody.length / deals.length).toBeCloseTo(0.5, 1)
    for (const { players, mysteryTwistType } of deals) {
      const card =
        mysteryTwistType === 'allImposters'
          ? { isImposter: true, secretWord: undefined, hint: 'Delivery' }
          : { isImposter: false, secretWord: 'Pizza', hint: undefined }
      expect(cards(players)).toEqual(players.map(() => card))
    }
  })

  test('is forced by the showcase mode, but never into a questions game', () => {
    jest.spyOn(showcaseMode, 'isEnabled').mockReturnValue(true)
    expect(assignRoles(wordGame()).mysteryTwistType).toBeDefined()
    const questions = { players: roster(5), imposterCount: 2, question: '?', imposterQuestion: '!' }
    const answered = assignQuestions(questions).map(({ secretWord }) => secretWord)
    expect(answered.sort()).toEqual(['!', '!', '?', '?', '?'])
    jest.restoreAllMocks()
  })
})

test.each([
  ['!command', '  !COMMAND ', true],
  ['!command', '!com mand', false],
  ['!command', '!command2', false],
  ['', '', false],
  [undefined, 'undefined', false],
])('with the showcase command %j, typing %j matches: %p', (command, typed, matches) => {
  expect(new ShowcaseMode(command).isCommand(typed)).toBe(matches)
})

describe('characters', () => {
  const characterNames = (players: readonly GamePlayer[]) =>
    players.map(({ characterImageName }) => characterImageName)

  test('follow the themes by seat and differ for up to fifteen players', () => {
    const names = characterNames(assignRoles(wordGame({ players: roster(20) })).players)
    names.forEach((name, seat) => {
      expect(CHARACTER_THEMES[seat % 5]?.characters).toContain(name)
    })
    expect(new Set(names.slice(0, 15)).size).toBe(15)
  })

  test('stay while everybody has one and are dealt anew as soon as somebody has none', () => {
    const { players } = assignRoles(wordGame({ players: roster(6) }))
    const moved = [...players].reverse()
    expect(characterNames(assignRoles(wordGame({ players: moved })).players)).toEqual(
      characterNames(moved),
    )
    const joined = characterNames(
      assignRoles(wordGame({ players: [...moved, ...roster(1)] })).players,
    )
    expect(CHARACTER_THEMES[0].characters).toContain(joined[0])
    expect(joined).not.toContain('')
  })
})
