import { useStageSize, useWings } from '@/ui-kit/stageSize'
import { useTheme } from '@/ui-kit/theme'
import { paperSize } from './paperSize'

const GAP = 16
/** Of "Pause" and "Vote" side by side. */
const SIDE_WIDTH = 312
const BANNER_HEIGHT = 58
const SPACE_BELOW = 12

/**
 * On a phone held sideways the paper takes the whole height, and everything else stands beside it. The
 * views stay the same ones, so that no line is lost when the phone is turned.
 */
export function useLowLayout(height: number) {
  const { isLow, horizontalPadding } = useTheme()
  const { width } = useStageSize()
  const wings = useWings()
  if (!isLow || wings === 0) return null
  const rowWidth = width + 2 * (wings - horizontalPadding)
  const paper = paperSize({ width: rowWidth - GAP - SIDE_WIDTH, height }, 0)
  const start = (paper?.width ?? 0) + GAP
  const beside = { position: 'absolute', start, width: SIDE_WIDTH, marginHorizontal: 0 } as const
  return {
    paper,
    page: { alignSelf: 'center', width: start + SIDE_WIDTH, marginBottom: SPACE_BELOW },
    area: { alignItems: 'flex-start', marginHorizontal: 0 },
    banner: { ...beside, top: 0 },
    tools: { ...beside, top: BANNER_HEIGHT },
    actions: { ...beside, bottom: 0, marginBottom: 0 },
  } as const
}
