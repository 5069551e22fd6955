import type { DrawingPath } from '@/core/onlineRoom'
import { turnStrokesNode } from '../protocol/nodes'
import { paths, roomKeys } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'

/** Hands in this player's drawing; false when it isn't their turn or the write failed. */
export async function submitTurn(
  { room, database, serverClock }: RoomContext,
  drawn: readonly DrawingPath[],
): Promise<boolean> {
  const { code, myUid, phase, drawingTurn: turn } = room
  if (!code || !myUid || !phase || turn?.uid !== myUid) return false
  const strokes = {
    [roomKeys.turnStrokes(phase.round, turn.index)]: turnStrokesNode(
      myUid,
      drawn,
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
