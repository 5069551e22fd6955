import { renderHook } from '@testing-library/react-native'
import { OnlineStorage } from '@/core/deviceStorage'
import { phaseReceived, roomEntered, roundReceived, store } from '@/core/store'
import { round } from '@/room-engine/testing/sampleRoom'
import { onlineResults } from './onlineResults'
import { useFinishedRound } from './useFinishedRound'

const results = {
  outcome: 'playersWin',
  imposterUids: {},
  secretWord: 'Kite',
  votedOutUids: {},
} as const

function viewResults(phaseRound: number) {
  const phase = { name: 'results', round: phaseRound, roundKey: '', changedAt: 1 } as const
  store.dispatch(phaseReceived(phase))
  store.dispatch(roundReceived(round('abc', { results })))
  const view = renderHook(() => useFinishedRound(onlineResults(store.getState().room)))
  view.unmount()
}

test('a round counts once, however often its results are opened', () => {
  const count = jest.spyOn(OnlineStorage, 'incrementGamesPlayed')
  store.dispatch(roomEntered({ code: 'K7WP', myUid: 'a', isHost: false }))
  viewResults(0)
  viewResults(0)
  expect(count).toHaveBeenCalledTimes(1)
  viewResults(1)
  expect(count).toHaveBeenCalledTimes(2)
  store.dispatch(roomEntered({ code: 'M3YJ', myUid: 'a', isHost: false }))
  viewResults(1)
  expect(count).toHaveBeenCalledTimes(3)
})
