import { CANVAS_ASPECT } from '@/core/onlineRoom'

export interface Size {
  readonly width: number
  readonly height: number
}

/** The largest paper that leaves so much room for the tools under it; none while nothing fits. */
export function paperSize(area: Size, toolsHeight: number): Size | null {
  const width = Math.floor(Math.min(area.width, (area.height - toolsHeight) / CANVAS_ASPECT))
  return width > 0 ? { width, height: Math.floor(width * CANVAS_ASPECT) } : null
}
