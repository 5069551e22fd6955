import { type DrawingPath, MAX_TURN_PATHS } from '@/core/onlineRoom'
import { turnStrokesNode } from '../protocol/nodes'
import { paths, roomKeys } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'
import { finishedLines } from '../rules/liveStroke'

/** Hands in this player's drawing; false when it isn't their turn or the write failed. */
export async function submitTurn(
  { room, database, serverClock }: RoomContext,
  drawn: readonly DrawingPath[],
  isDrawnHere: boolean,
): Promise<boolean> {
  const { code, myUid, phase, drawingTurn: turn, drawingStrokes, drawingLive } = room
  if (!code || !myUid || !phase || turn?.uid !== myUid) return false
  // The player may have the room open twice, and draw in the other window.
  if (!isDrawnHere && drawingStrokes[turn.indexKey]) return true
  const isDrawnThere = !isDrawnHere && drawingLive?.uid === myUid
  // A quick dot may come after the last line that the room takes, and would cost the whole drawing.
  const lines = isDrawnThere ? finishedLines(drawingLive) : drawn.slice(0, MAX_TURN_PATHS)
  const strokes = {
    [roomKeys.turnStrokes(phase.round, turn.index)]: turnStrokesNode(
      myUid,
      lines,
      serverClock.now(),
    ),
  }
  const whole = { ...strokes, [roomKeys.drawingLive(phase.round)]: null }
  try {
    await database.update(paths.room(code), whole).catch(() =>
      // Too late: the live strokes are the next drawer's by now, but the drawing still counts.
      database.update(paths.room(code), strokes),
    )
    return true
  } catch {
    return false
  }
}
