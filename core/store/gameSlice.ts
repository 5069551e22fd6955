import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { Category } from '../categories'
import type { PickedWord } from '../contentPicker'
import { assignQuestions, assignRoles } from '../deal'
import { clampImposterCount } from '../limits'
import type { QuestionEntry } from '../manifest'
import type { GameMode, MysteryTwistType } from '../modes'
import type { GamePlayer } from '../players'
import type { RoundSettings } from '../roundSettings'
import { pickRandom, shuffle } from '../utilities'

export interface GameSettings extends RoundSettings {
  /** Set by hand, so the recommended count no longer applies. */
  readonly hasCustomImposterCount: boolean
  readonly gameMode: GameMode
}

/** The local game, from the roster to the votes. */
export interface GameState {
  readonly players: readonly GamePlayer[]
  readonly selectedCategories: readonly Category[]
  readonly gameSettings: GameSettings
  /** In questions mode the question of those who aren't imposters. */
  readonly currentSecretWord: string
  readonly startingPlayerName: string
  readonly answers: Readonly<Record<string, string>>
  readonly answerOrder: readonly string[]
  readonly playersVotedFor: readonly string[]
  /** Games started with the mystery twist switched on. */
  readonly mysteryTwistGamesPlayed: number
  readonly mysteryTwistType?: MysteryTwistType
}

export const createInitialGameState = (): GameState => ({
  players: [],
  selectedCategories: [],
  gameSettings: {
    gameDuration: 120,
    imposterCount: 1,
    hasCustomImposterCount: false,
    hintsEnabled: true,
    mysteryTwistEnabled: false,
    gameMode: 'classic',
  },
  currentSecretWord: '',
  startingPlayerName: '',
  answers: {},
  answerOrder: [],
  playersVotedFor: [],
  mysteryTwistGamesPlayed: 0,
})

// Reducers return whole states: the records are readonly, and a deal that throws changes nothing.
export const gameSlice = createSlice({
  name: 'game',
  initialState: createInitialGameState,
  reducers: {
    setPlayers: (
      state: GameState,
      { payload }: PayloadAction<readonly GamePlayer[]>,
    ): GameState => ({
      ...state,
      players: payload,
      gameSettings: {
        ...state.gameSettings,
        imposterCount: clampImposterCount(state.gameSettings.imposterCount, payload.length),
      },
    }),

    setSelectedCategories: (
      state: GameState,
      { payload }: PayloadAction<readonly Category[]>,
    ): GameState => ({ ...state, selectedCategories: payload }),

    updateGameSettings: (
      state: GameState,
      { payload }: PayloadAction<Partial<GameSettings>>,
    ): GameState => ({ ...state, gameSettings: { ...state.gameSettings, ...payload } }),

    setMysteryTwistGamesPlayed: (
      state: GameState,
      { payload }: PayloadAction<number>,
    ): GameState => ({ ...state, mysteryTwistGamesPlayed: payload }),

    startGame: (state: GameState, { payload }: PayloadAction<PickedWord>): GameState => {
      const { imposterCount, hintsEnabled, mysteryTwistEnabled } = state.gameSettings
      const deal = assignRoles({
        players: state.players,
        imposterCount,
        secretWord: payload.word,
        hint: payload.hint,
        hintsEnabled,
        mysteryTwistEnabled,
        mysteryTwistGamesPlayed: state.mysteryTwistGamesPlayed,
      })
      return {
        ...state,
        players: deal.players,
        mysteryTwistType: deal.mysteryTwistType,
        mysteryTwistGamesPlayed: state.mysteryTwistGamesPlayed + (mysteryTwistEnabled ? 1 : 0),
        currentSecretWord: payload.word,
        startingPlayerName: pickRandom(deal.players)?.name ?? '',
      }
    },

    startQuestionsGame: (
      state: GameState,
      { payload }: PayloadAction<QuestionEntry>,
    ): GameState => {
      const players = assignQuestions({
        players: state.players,
        imposterCount: state.gameSettings.imposterCount,
        question: payload.question,
        imposterQuestion: payload.imposterQuestion,
      })
      return {
        ...state,
        players,
        mysteryTwistType: undefined,
        currentSecretWord: payload.question,
        answers: {},
        answerOrder: shuffle(players.map((player) => player.id)),
      }
    },

    submitAnswer: (
      state: GameState,
      { payload }: PayloadAction<{ readonly playerId: string; readonly answer: string }>,
    ): GameState => ({
      ...state,
      answers: { ...state.answers, [payload.playerId]: payload.answer },
    }),

    finishVoting: (state: GameState, { payload }: PayloadAction<readonly string[]>): GameState => ({
      ...state,
      playersVotedFor: payload,
    }),

    resetGame: (state: GameState): GameState => ({
      ...createInitialGameState(),
      gameSettings: state.gameSettings,
      mysteryTwistGamesPlayed: state.mysteryTwistGamesPlayed,
    }),
  },
})
