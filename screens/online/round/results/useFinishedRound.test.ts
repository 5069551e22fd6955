import { renderHook, waitFor } from '@testing-library/react-native'
import { OnlineStorage } from '@/core/deviceStorage'
import { phaseReceived, roomEntered, roundReceived, store } from '@/core/store'
import { round } from '@/room-engine/testing/sampleRoom'
import { mixpanelService } from '@/services/analytics/mixpanelService'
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

test('a round counts once, however often its results are opened', async () => {
  const report = jest.spyOn(mixpanelService, 'logEvent')
  store.dispatch(roomEntered({ code: 'K7WP', myUid: 'a', isHost: false }))
  viewResults(0)
  viewResults(0)
  viewResults(1)
  store.dispatch(roomEntered({ code: 'M3YJ', myUid: 'a', isHost: false }))
  viewResults(1)
  await waitFor(() => expect(report).toHaveBeenCalledTimes(3))
  expect(await OnlineStorage.getGamesPlayed()).toBe(3)
})
