import { GAME_MODES, ONLINE_GAME_MODES } from '@/core/modes'
import { getEdgeOfSelection, getTileWidths } from './modeRow'

test('on a phone the three modes keep their size and the row scrolls', () => {
  const row = {
    modes: GAME_MODES,
    selectedMode: 'classic',
    contentWidth: 327,
    scrolls: true,
  } as const
  expect(getTileWidths(row)).toEqual([159, 139, 139])
})

test.each([
  [GAME_MODES, 600],
  [ONLINE_GAME_MODES, 342],
])('a row of %j fills %d points exactly, gaps included', (modes, contentWidth) => {
  const widths = getTileWidths({ modes, selectedMode: 'drawing', contentWidth, scrolls: false })
  const filled = widths.reduce((sum, width) => sum + width, 16 * (modes.length - 1))
  expect(filled).toBeCloseTo(contentWidth)
  expect((widths[1] ?? 0) / (widths[0] ?? 0)).toBeCloseTo(159 / 139)
})

test.each([
  ['classic', false, 'left'],
  ['drawing', false, null],
  ['questions', false, 'right'],
  ['classic', true, 'right'],
  ['questions', true, 'left'],
] as const)('choosing %s (right to left: %s) brings the %s end into view', (mode, isRTL, edge) => {
  expect(getEdgeOfSelection(GAME_MODES, mode, isRTL)).toBe(edge)
})
