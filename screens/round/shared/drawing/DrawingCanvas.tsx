import { memo, type ReactNode, type Ref, useImperativeHandle } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import Svg from 'react-native-svg'
import type { DrawingPath } from '@/core/onlineRoom'
import { colors } from '@/core/palette'
import { GestureDetector } from '@/platform/GestureDetector'
import { LEFT_TO_RIGHT } from '@/ui-kit/leftToRight'
import { PAPER_WIDTH } from './line'
import { type Paper, usePaper } from './paper'
import { GrowingLine, Stroke, WatchedLine } from './Strokes'
import { type DrawingEvents, useDrawnStrokes } from './useDrawnStrokes'

export interface ShownStroke extends DrawingPath {
  readonly id: string
  readonly opacity?: number
}

export interface DrawingCanvasHandle {
  /** Removes the last line drawn on this canvas. */
  undo: () => void
  /** Removes all lines drawn on this canvas. */
  clear: () => void
  /** Ends the line in progress and returns it. */
  takeLiveStroke: () => DrawingPath | null
}

export interface DrawingCanvasProps extends DrawingEvents {
  strokeColor?: string
  /** In points of this screen. */
  strokeWidth?: number
  enabled?: boolean
  /** Only shows lines. */
  readOnly?: boolean
  remoteStrokes?: readonly ShownStroke[]
  remoteLivePath?: SharedValue<string>
  remoteLiveColor?: SharedValue<string>
  remoteLiveWidth?: SharedValue<number>
  remoteLiveProgress?: SharedValue<number>
  /** The longest text of one line; it stops growing there. */
  maxSvgLength?: number
  ref?: Ref<DrawingCanvasHandle>
}

/** A sheet to draw on with a finger. It fills its parent. */
export const DrawingCanvas = memo(function DrawingCanvas({
  strokeColor = colors.black,
  strokeWidth = 6,
  enabled = true,
  readOnly = false,
  remoteStrokes = [],
  remoteLivePath,
  remoteLiveColor,
  remoteLiveWidth,
  remoteLiveProgress,
  maxSvgLength = Number.POSITIVE_INFINITY,
  ref,
  ...events
}: DrawingCanvasProps) {
  const { paper, onLayout } = usePaper()
  const width = paper ? Math.round(strokeWidth / paper.scale) : strokeWidth
  const { strokes, livePath, gesture, handle } = useDrawnStrokes({
    ...events,
    color: strokeColor,
    width,
    enabled,
    readOnly,
    maxSvgLength,
    paper,
  })
  useImperativeHandle(ref, () => handle, [handle])

  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} onLayout={onLayout} style={[styles.canvas, LEFT_TO_RIGHT]}>
        {paper && (
          <>
            <Sheet paper={paper}>
              {remoteStrokes.map(({ id, svg, color, width: strokeWidth, opacity }) => (
                <Stroke key={id} svg={svg} color={color} width={strokeWidth} opacity={opacity} />
              ))}
              {strokes.map(({ id, svg, color, width: strokeWidth }) => (
                <Stroke key={id} svg={svg} color={color} width={strokeWidth} />
              ))}
            </Sheet>
            <Sheet paper={paper}>
              {remoteLivePath && (
                <WatchedLine
                  path={remoteLivePath}
                  color={remoteLiveColor}
                  width={remoteLiveWidth}
                  progress={remoteLiveProgress}
                />
              )}
              {!readOnly && <GrowingLine path={livePath} color={strokeColor} width={width} />}
            </Sheet>
          </>
        )}
      </View>
    </GestureDetector>
  )
})

/**
 * A phone paints the whole picture anew for each movement. So the finished lines are a picture of their
 * own, under the one with the lines that grow.
 */
function Sheet({ paper, children }: { paper: Paper; children: ReactNode }) {
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox={`0 0 ${PAPER_WIDTH} ${paper.height}`}
      style={OWN_LAYER}
    >
      {children}
    </Svg>
  )
}

/** A browser paints two pictures apart only when they move apart, or may at any time. */
const OWN_LAYER = { position: 'absolute', inset: 0, willChange: 'transform' } as const

const styles = StyleSheet.create({
  // Left stays left in languages that run the other way, or drawings would be mirrored.
  canvas: { flex: 1, overflow: 'hidden' },
})
