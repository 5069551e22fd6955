import { act, renderHook } from '@testing-library/react-native'
import { type PlayersTabOrder, resolvePlayersTabOrder } from '@/core/experiments'
import { VibrationProvider } from '@/services/vibration'
import { usePlayersTabs } from './usePlayersTabs'

jest.mock('@/platform/experimentDocuments', () => ({
  experimentDocuments: { getDocument: async () => ({ playersTabOrder: 'online_first' }) },
}))

test('an order of the tabs that comes late counts only where there are tabs', async () => {
  const screens = [true, false].map((isOnlineAvailable) =>
    renderHook(() => usePlayersTabs({ isOnlineAvailable }), { wrapper: VibrationProvider }),
  )
  const orders = () => screens.map(({ result }): PlayersTabOrder => result.current.order)
  expect(orders()).toEqual(['local_first', 'local_first'])
  await act(resolvePlayersTabOrder)
  expect(orders()).toEqual(['online_first', 'local_first'])
})
