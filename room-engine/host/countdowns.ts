import { reachServer } from '../connection/keepConnection'
import { paths } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'

/** The phases whose time the host can stop. */
export type PausablePhase = 'discussion' | 'drawing'

/** The running countdown and where it is stored, when this device is the host and may stop it. */
function pausableCountdown({ room }: RoomContext, phaseName: PausablePhase) {
  const { code, phase, drawingTurn, isHost } = room
  if (!code || !isHost || phase?.name !== phaseName) return null
  if (phaseName === 'discussion') return { path: paths.phase(code), node: phase }
  return drawingTurn && { path: paths.drawingTurn(code, phase.round), node: drawingTurn }
}

export async function pause(context: RoomContext, phaseName: PausablePhase) {
  const countdown = pausableCountdown(context, phaseName)
  if (!countdown || countdown.node.pausedAt !== undefined) return
  const pausedAt = context.serverClock.now()
  const { endsAt } = countdown.node
  if (endsAt !== undefined && pausedAt >= endsAt) return
  await context.database.update(countdown.path, { pausedAt })
}

/** What there is to do for a paused countdown to go on; none when it isn't paused. */
export function resumption(context: RoomContext, phaseName: PausablePhase) {
  const countdown = pausableCountdown(context, phaseName)
  const { endsAt, pausedAt } = countdown?.node ?? {}
  if (!countdown || endsAt === undefined || pausedAt === undefined) return null
  const { path } = countdown
  return async () => {
    // On a silent connection the others would hear of it when the time is up.
    await reachServer(context.database)
    const now = context.serverClock.now()
    // One after the other: the later end never shows without a pause that explains it.
    await context.database.update(path, { endsAt: endsAt + (now - pausedAt), pausedAt: now })
    await context.database.remove(`${path}/pausedAt`)
  }
}
