import { useEffect, useState } from 'react'
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated'
import type { DrawingPath, DrawingTurn } from '@/core/onlineRoom'
import { roomService } from '@/room-engine'
import { EMPTY_PATH, pathLength } from '@/screens/round/shared/drawing'
import { useLatest } from '@/ui-kit/useLatest'
import { type LiveLine, nothingWatched, watch } from './watching'

/** How long a new piece of a line takes to appear. */
const GROWTH = { duration: 160, easing: Easing.linear }
const NO_PATHS: readonly DrawingPath[] = []

/**
 * What somebody else draws, while they draw it. The growing line moves by animated values alone; only
 * finished lines are rendered.
 */
export function useWatchedDrawing(
  { index, uid }: DrawingTurn,
  isMyTurn: boolean,
  onFirstLine: () => void,
) {
  const [finished, setFinished] = useState({ turnIndex: index, paths: NO_PATHS })
  const remoteLivePath = useSharedValue(EMPTY_PATH)
  const remoteLiveColor = useSharedValue('black')
  const remoteLiveWidth = useSharedValue(0)
  const remoteLiveProgress = useSharedValue(1)
  const latestOnFirstLine = useLatest(onFirstLine)

  useEffect(() => {
    function show(line: LiveLine | null) {
      if (!line) {
        remoteLivePath.set(EMPTY_PATH)
        return
      }
      const drawnLength = remoteLiveProgress.get() * line.knownLength
      remoteLiveProgress.set(line.length ? Math.min(1, drawnLength / line.length) : 1)
      remoteLivePath.set(line.svg)
      remoteLiveColor.set(line.color)
      remoteLiveWidth.set(line.width)
      if (line.length) remoteLiveProgress.set(withTiming(1, GROWTH))
    }

    show(null)
    if (isMyTurn) return
    let watched = nothingWatched
    return roomService.subscribeLiveStroke((live) => {
      // The live strokes go when the turn is handed in: they stay until its drawing has arrived.
      if (live?.uid !== uid) return
      if (watched === nothingWatched && live.current) latestOnFirstLine.current()
      const sight = watch(watched, live, pathLength)
      if (sight.line !== undefined) show(sight.line)
      if (sight.watched.finished !== watched.finished) {
        setFinished({ turnIndex: index, paths: sight.watched.finished })
      }
      watched = sight.watched
    })
  }, [index, uid, isMyTurn, remoteLivePath, remoteLiveColor, remoteLiveWidth, remoteLiveProgress])

  return {
    watchedPaths: finished.turnIndex === index ? finished.paths : NO_PATHS,
    live: { remoteLivePath, remoteLiveColor, remoteLiveWidth, remoteLiveProgress },
  }
}
