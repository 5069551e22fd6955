import { createMemoryStore, settle } from '@/platform/testing/memoryStore'
import { CATEGORIES_DATA, type Category } from './categories'
import { createContentPicker } from './contentPicker'
import { createWordHistory } from './deviceStorage/wordHistory'
import { getMaxImposters, MAX_PLAYERS, MIN_PLAYERS } from './limits'
import { manifest, type PackKind } from './manifest'
import { GAME_MODES } from './modes'
import { computeGameOutcome } from './outcome'
import { createPlayers } from './players'
import {
  createStore,
  finishVoting,
  type GameState,
  setPlayers,
  setSelectedCategories,
  startGame,
  startQuestionsGame,
  updateGameSettings,
} from './store'
import { seededRandom } from './testing/seededRandom'
import { pickRandom, shuffle } from './utilities'

const ROUNDS = 600
const CATEGORY_IDS = CATEGORIES_DATA.map(({ id }) => id)

/** Whoever breaks a rule of the deal, in words; nobody in a sound game. */
function brokenRules(game: GameState, hint: string, imposterQuestion: string): string[] {
  const { players, gameSettings, mysteryTwistType, currentSecretWord } = game
  const isQuestions = gameSettings.gameMode === 'questions'
  const imposterCount = players.filter(({ isImposter }) => isImposter).length
  const expectedCount = {
    allImposters: players.length,
    noImposters: 0,
    none: gameSettings.imposterCount,
  }[mysteryTwistType ?? 'none']

  const imposterCard = isQuestions
    ? [imposterQuestion, undefined]
    : [undefined, gameSettings.hintsEnabled ? hint : undefined]
  const wrongCards = players.filter((player) => {
    const [word, clue] = player.isImposter ? imposterCard : [currentSecretWord, undefined]
    return player.secretWord !== word || player.hint !== clue
  })
  const characters = new Set(players.map(({ characterImageName }) => characterImageName))

  return [
    ...(imposterCount === expectedCount ? [] : [`${imposterCount} imposters`]),
    ...wrongCards.map(({ name }) => `${name} has a wrong card`),
    ...(characters.size === Math.min(players.length, 15) ? [] : ['characters repeat']),
    ...(isQuestions && mysteryTwistType ? ['a twist in a questions game'] : []),
  ]
}

test('an evening of 600 rounds breaks no rule and repeats nothing too soon', async () => {
  const random = seededRandom(2024)
  jest.spyOn(Math, 'random').mockImplementation(random)
  const between = (least: number, most: number) => least + Math.floor(random() * (most - least + 1))

  const store = createStore()
  const { store: device } = createMemoryStore()
  const picker = createContentPicker({
    manifest,
    history: createWordHistory(device),
    language: () => 'en',
  })
  const picked: Record<PackKind, string[]> = { words: [], questions: [] }

  /** Before a text comes again, at least half of all texts in the chosen categories must have come. */
  function expectNoEarlyRepeat(kind: PackKind, key: string, categories: readonly Category[]) {
    const texts = picker.getPool(kind, categories, 'en').map((entry) => Object.values(entry)[0])
    expect(texts).toContain(key)
    const lastTime = picked[kind].lastIndexOf(key)
    if (lastTime >= 0) {
      const since = new Set(picked[kind].slice(lastTime + 1))
      expect(since.size).toBeGreaterThanOrEqual(Math.floor(new Set(texts).size / 2))
    }
    picked[kind].push(key)
  }

  for (let round = 0; round < ROUNDS; round++) {
    if (round % 10 === 0) {
      const size = between(MIN_PLAYERS, MAX_PLAYERS)
      store.dispatch(setPlayers(createPlayers(Array.from({ length: size }, () => 'Ann'))))
      const categories = shuffle(CATEGORY_IDS).slice(0, pickRandom([1, 2, 26]))
      store.dispatch(setSelectedCategories(categories))
    }
    const { players, selectedCategories } = store.getState().game
    store.dispatch(
      updateGameSettings({
        gameMode: pickRandom(GAME_MODES),
        imposterCount: between(1, getMaxImposters(players.length)),
        hintsEnabled: random() < 0.5,
        mysteryTwistEnabled: random() < 0.5,
      }),
    )

    let hint = ''
    let imposterQuestion = ''
    if (store.getState().game.gameSettings.gameMode === 'questions') {
      const pair = await picker.pickQuestion(selectedCategories)
      imposterQuestion = pair.imposterQuestion
      expectNoEarlyRepeat('questions', pair.question, selectedCategories)
      store.dispatch(startQuestionsGame(pair))
    } else {
      const word = await picker.pickWord(selectedCategories)
      hint = word.hint
      expectNoEarlyRepeat('words', word.word, selectedCategories)
      store.dispatch(startGame(word))
    }
    await settle()
    expect(brokenRules(store.getState().game, hint, imposterQuestion)).toEqual([])

    const dealt = store.getState().game
    const imposterIds = dealt.players.filter(({ isImposter }) => isImposter).map(({ id }) => id)
    const areCaught = random() < 0.5
    store.dispatch(finishVoting(areCaught ? imposterIds : imposterIds.slice(1)))
    expect(computeGameOutcome(store.getState().game).gameResult).toBe(
      areCaught && !dealt.mysteryTwistType ? 'playersWin' : 'impostersWin',
    )
  }
  jest.restoreAllMocks()
})
