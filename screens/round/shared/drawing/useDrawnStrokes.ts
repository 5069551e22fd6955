import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import { useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets'
import type { DrawingPath } from '@/core/onlineRoom'
import { isSecondTap } from '@/ui-kit/Pressable'
import { useLatest } from '@/ui-kit/useLatest'
import { beginLine, EMPTY_PATH, growLine, type Line, reachTo } from './line'
import type { Paper } from './paper'

const NO_FINGER = -1
/** By then a finished line has been rendered, and the one that grew under the finger can go. */
const HANDOVER_MS = 120

export interface DrawingEvents {
  onDrawStart?: () => void
  onStrokeEnd?: (color: string) => void
  onStrokeCommit?: (stroke: DrawingPath) => void
  onLiveChange?: (svg: string, color: string, width: number) => void
}

interface DrawnStroke extends DrawingPath {
  readonly id: number
}

interface Options extends DrawingEvents {
  color: string
  /** In units of the paper. */
  width: number
  /** Whether lines may be drawn now. */
  enabled: boolean
  /** Whether lines are never drawn here. */
  readOnly: boolean
  maxSvgLength: number
  paper: Paper | null
}

/**
 * The lines that are drawn on this canvas. The one under the finger lives on the interface thread and
 * renders nothing; it becomes one of `strokes` when the finger is lifted.
 */
export function useDrawnStrokes(options: Options) {
  const { enabled, readOnly, maxSvgLength, paper } = options
  const [strokes, setStrokes] = useState<readonly DrawnStroke[]>([])
  const finger = useSharedValue(NO_FINGER)
  const line = useSharedValue<(Line & { id: number }) | null>(null)
  /** What of the line is on screen: up to the finger. */
  const livePath = useSharedValue(EMPTY_PATH)
  /** The paper, while one may draw on it. */
  const openPaper = useSharedValue<Paper | null>(null)
  const lastKeptId = useRef(0)
  const latest = useLatest(options)

  /** Each line is kept once, whoever asks first: the lifted finger or the end of the turn. */
  const keep = useCallback((id: number, svg: string): DrawingPath | null => {
    if (id <= lastKeptId.current) return null
    lastKeptId.current = id
    const { color, width } = latest.current
    setStrokes((before) => [...before, { id, svg, color, width }])
    return { svg, color, width }
  }, [])

  const commit = useCallback(
    (id: number, svg: string) => {
      const stroke = keep(id, svg)
      if (!stroke) return
      latest.current.onStrokeEnd?.(stroke.color)
      latest.current.onStrokeCommit?.(stroke)
    },
    [keep],
  )

  const takeLine = useCallback(() => {
    const current = line.get()
    finger.set(NO_FINGER)
    return current
  }, [line, finger])

  const hideLiveLine = useCallback(() => {
    scheduleOnUI(() => {
      'worklet'
      if (finger.get() === NO_FINGER) livePath.set(EMPTY_PATH)
    })
  }, [finger, livePath])

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after every change of the strokes
  useEffect(() => {
    const timer = setTimeout(hideLiveLine, HANDOVER_MS)
    return () => clearTimeout(timer)
  }, [strokes, hideLiveLine])

  // Whoever is stopped in the middle of a line keeps what they have drawn.
  useEffect(() => {
    if (enabled) return
    const current = takeLine()
    if (current) commit(current.id, current.svg)
  }, [enabled, takeLine, commit])

  // A gesture that is switched on with the turn misses the first line on a slow phone, so it always
  // listens and asks here.
  useLayoutEffect(() => openPaper.set(enabled ? paper : null), [openPaper, enabled, paper])

  const gesture = useMemo(() => {
    const announceStart = () => latest.current.onDrawStart?.()
    const announceGrowth = (svg: string) =>
      latest.current.onLiveChange?.(svg, latest.current.color, latest.current.width)

    const toUnits = ({ x, y }: { x: number; y: number }, { left, top, scale }: Paper) => {
      'worklet'
      return [Math.round((x - left) / scale), Math.round((y - top) / scale)] as const
    }
    /** Ends the line at `lastTouch`, or where the finger was last seen. */
    const finish = (lastTouch?: { x: number; y: number }) => {
      'worklet'
      const current = line.get()
      if (!current || finger.get() === NO_FINGER) return
      finger.set(NO_FINGER)
      const paper = openPaper.get()
      const svg = lastTouch && paper ? reachTo(current, ...toUnits(lastTouch, paper)) : current.svg
      // Kept until it has been handed over: a turn may end in this very moment.
      line.set({ ...current, svg })
      livePath.set(svg)
      scheduleOnRN(commit, current.id, svg)
    }

    return (
      Gesture.Manual()
        .enabled(!readOnly)
        .onTouchesDown((event, manager) => {
          const paper = openPaper.get()
          if (!paper) return manager.fail()
          manager.activate()
          const touch = event.changedTouches[0]
          // A second finger, or somebody's palm, doesn't disturb the line.
          if (!touch || finger.get() !== NO_FINGER || isSecondTap(touch)) return
          finger.set(touch.id)
          const begun = beginLine(...toUnits(touch, paper))
          line.set({ ...begun, id: (line.get()?.id ?? 0) + 1 })
          livePath.set(begun.svg)
          scheduleOnRN(announceStart)
          scheduleOnRN(announceGrowth, begun.svg)
        })
        .onTouchesMove((event) => {
          const current = line.get()
          const paper = openPaper.get()
          const touch = event.changedTouches.find(({ id }) => id === finger.get())
          if (!current || !paper || !touch) return
          const [x, y] = toUnits(touch, paper)
          const grown = growLine(current, x, y, maxSvgLength)
          livePath.set(reachTo(grown, x, y))
          if (grown === current) return
          line.set({ ...grown, id: current.id })
          if (grown.svg !== current.svg) scheduleOnRN(announceGrowth, grown.svg)
        })
        .onTouchesUp((event, manager) => {
          const touch = event.changedTouches.find(({ id }) => id === finger.get())
          if (touch) finish(touch)
          if (event.numberOfTouches === 0) manager.end()
        })
        // The system has taken the touch away.
        .onFinalize(() => finish())
    )
  }, [readOnly, openPaper, maxSvgLength, finger, line, livePath, commit])

  const handle = useMemo(
    () => ({
      undo() {
        hideLiveLine()
        setStrokes((before) => before.slice(0, -1))
      },
      clear() {
        const current = takeLine()
        if (current) lastKeptId.current = Math.max(lastKeptId.current, current.id)
        hideLiveLine()
        setStrokes([])
      },
      takeLiveStroke() {
        const current = takeLine()
        return current && keep(current.id, current.svg)
      },
    }),
    [hideLiveLine, takeLine, keep],
  )

  return { strokes, livePath, gesture, handle }
}
