import { getCrossPromo } from '@/core/experiments'
import { getCrossPromoApps, shouldShowCrossPromoSheet } from './crossPromo'

jest.mock('@/core/experiments', () => ({ getCrossPromo: jest.fn() }))
jest.mock('@/platform/settings', () => ({
  settings: {
    siblingLinks: {
      riddova: 'https://riddova.test',
      musola: 'https://musola.test',
      jibbero: 'https://jibbero.test',
    },
  },
}))

const promote = (enabled: boolean, everyNGames: number, android: readonly string[]) =>
  jest.mocked(getCrossPromo).mockReturnValue({ enabled, everyNGames, apps: { ios: [], android } })

test.each([
  {
    case: 'the remote order holds',
    android: ['musola', 'riddova'],
    offered: ['musola', 'riddova'],
  },
  { case: 'switched off', enabled: false, android: ['riddova'], offered: [] },
  { case: 'only for the other system', android: ['jibbero'], offered: [] },
  {
    case: 'ids that every object knows',
    android: ['constructor', '__proto__', 'toString', 'riddova'],
    offered: ['riddova'],
  },
])('games to offer: $case', ({ enabled = true, android, offered }) => {
  promote(enabled, 1, android)
  expect(getCrossPromoApps().map(({ id }) => id)).toEqual(offered)
  expect(shouldShowCrossPromoSheet(1)).toBe(offered.length > 0)
})

test('the sheet follows every n-th game, and none when n is 0', () => {
  const shownAfter = (n: number) => {
    promote(true, n, ['riddova'])
    return [1, 2, 3, 4, 5, 6].filter(shouldShowCrossPromoSheet)
  }
  expect([0, 1, 2, 3].map(shownAfter)).toEqual([[], [1, 2, 3, 4, 5, 6], [2, 4, 6], [3, 6]])
})
