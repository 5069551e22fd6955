import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { store } from '@/core/store'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useRoomAction } from './useRoomAction'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
)

test('a second tap waits for nothing and does nothing, and a failure is told', async () => {
  const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockReturnValue()
  const { result } = renderHook(useRoomAction, { wrapper })
  const { run } = result.current
  const second = jest.fn()
  let finish = () => {}

  await act(async () => {
    const first = run('start_voting', () => new Promise<void>((done) => (finish = done)))
    expect(await run('start_voting', second)).toBe('skipped')
    finish()
    expect(await first).toBe('done')
  })
  expect(second).not.toHaveBeenCalled()
  expect(result.current.pending).toBe(false)

  const fail = () => {
    throw new Error('no way')
  }
  expect(await act(() => run('kick_player', fail))).toBe('failed')
  expect(logEvent).toHaveBeenCalledWith('online_error', { context: 'kick_player', error: 'no way' })
  expect(store.getState().room.actionFailed).toBe(true)
})
