import type { GameMode } from '@/core/modes'

export const TILE_GAP = 16

const DESIGN_WIDTHS = { selected: 159, unselected: 139 }
/** Content width of the phone that the row was drawn for. */
const DESIGN_CONTENT_WIDTH = 327

interface ModeRow {
  readonly modes: readonly GameMode[]
  readonly selectedMode: GameMode
  readonly contentWidth: number
  /** A row that doesn't scroll fills the content exactly. */
  readonly scrolls: boolean
}

export function getTileWidths({ modes, selectedMode, contentWidth, scrolls }: ModeRow): number[] {
  const widths = modes.map((mode) =>
    mode === selectedMode ? DESIGN_WIDTHS.selected : DESIGN_WIDTHS.unselected,
  )
  const rowWidth = widths.reduce((sum, width) => sum + width, 0)
  const scale = scrolls
    ? contentWidth / DESIGN_CONTENT_WIDTH
    : (contentWidth - TILE_GAP * (modes.length - 1)) / rowWidth
  return widths.map((width) => width * scale)
}

/** The side of the row on which the chosen tile is the outermost, if it is. */
export function getEdgeOfSelection(
  modes: readonly GameMode[],
  selectedMode: GameMode,
  isRTL: boolean,
): 'left' | 'right' | null {
  if (selectedMode === modes[0]) return isRTL ? 'right' : 'left'
  if (selectedMode === modes[modes.length - 1]) return isRTL ? 'left' : 'right'
  return null
}
