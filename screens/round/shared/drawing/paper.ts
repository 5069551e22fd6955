import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { PAPER_WIDTH } from './line'

export interface Paper {
  /** In units of the paper. */
  readonly height: number
  /** Points of the screen for one unit. */
  readonly scale: number
  /** Where the paper begins on the screen. */
  readonly left: number
  readonly top: number
}

/**
 * The paper takes its shape from the place that it first gets. When that place changes, say with the
 * window, the whole paper stays in view and nothing on it is stretched.
 */
export function fitPaper(before: Paper | null, width: number, height: number): Paper {
  const paperHeight = before?.height ?? (PAPER_WIDTH * height) / width
  const scale = Math.min(width / PAPER_WIDTH, height / paperHeight)
  return {
    height: paperHeight,
    scale,
    left: (width - PAPER_WIDTH * scale) / 2,
    top: (height - paperHeight * scale) / 2,
  }
}

export function usePaper() {
  const [paper, setPaper] = useState<Paper | null>(null)
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A screen that is covered by another may have no size.
    if (layout.width > 0 && layout.height > 0) {
      setPaper((before) => fitPaper(before, layout.width, layout.height))
    }
  }
  return { paper, onLayout }
}
