import {
  type DrawingPath,
  type DrawingTurn,
  MAX_DRAWING_ROUNDS,
  MAX_DRAWING_TURNS,
  MIN_DRAWING_ROUNDS,
  type PlayersByUid,
  type RoomPlayer,
  type StrokesByTurn,
} from '@/core/onlineRoom'

/** How long after its end a turn still waits for the drawer's strokes. */
const TURN_GRACE_MS = 1500

export const turnDeadlineMs = (turn: DrawingTurn) => turn.endsAt + TURN_GRACE_MS

/** How often everybody draws, so that a large group isn't at it for ever. */
export function clampDrawingRounds(rounds: number, playerCount: number): number {
  const affordable = Math.floor(MAX_DRAWING_TURNS / Math.max(1, playerCount))
  return Math.max(MIN_DRAWING_ROUNDS, Math.min(rounds, MAX_DRAWING_ROUNDS, affordable))
}

export function buildTurnOrder(
  stayers: readonly RoomPlayer[],
  startingUid: string,
  rounds: number,
): string[] {
  const uids = stayers.map(({ uid }) => uid)
  const start = Math.max(0, uids.indexOf(startingUid))
  const pass = [...uids.slice(start), ...uids.slice(0, start)]
  return Array.from({ length: rounds }, () => pass).flat()
}

export function makeTurn(
  index: number,
  uid: string,
  startedAt: number,
  seconds: number,
): DrawingTurn {
  return { index, indexKey: String(index), uid, startedAt, endsAt: startedAt + seconds * 1000 }
}

/** The next turn whose player hasn't left; one whose connection dropped still gets theirs. */
export function nextTurnIndex(
  order: readonly string[],
  index: number,
  players: PlayersByUid,
): number | undefined {
  const next = order.findIndex((uid, position) => position > index && isInRoom(players, uid))
  return next === -1 ? undefined : next
}

function isInRoom(players: PlayersByUid, uid: string): boolean {
  const player = players[uid]
  return player !== undefined && !player.left
}

type TurnEndReason = 'committed' | 'drawer_left' | 'timeout'

export function turnEndReason(
  turn: DrawingTurn,
  strokes: StrokesByTurn,
  players: PlayersByUid,
  now: number,
): TurnEndReason | undefined {
  if (strokes[turn.indexKey]) return 'committed'
  if (!isInRoom(players, turn.uid)) return 'drawer_left'
  return now >= turnDeadlineMs(turn) ? 'timeout' : undefined
}

export const isTurnDone = (...turn: Parameters<typeof turnEndReason>): boolean =>
  turnEndReason(...turn) !== undefined

/** Which pass over the players a turn belongs to, counted from 1. */
export function drawingProgress(order: readonly string[], turnIndex: number) {
  const drawers = new Set(order).size
  if (drawers === 0) return { roundCurrent: 0, roundTotal: 0 }
  const roundTotal = Math.round(order.length / drawers)
  return { roundCurrent: Math.min(roundTotal, Math.floor(turnIndex / drawers) + 1), roundTotal }
}

/** One stroke as the canvas shows it. */
export interface RemoteStroke extends DrawingPath {
  readonly id: string
  readonly uid: string
}

const remoteStrokes = (turnKey: string, uid: string, paths: readonly DrawingPath[]) =>
  paths.map(
    ({ svg, color, width }, index): RemoteStroke => ({
      id: `${turnKey}-${index}`,
      uid,
      svg,
      color,
      width,
    }),
  )

export function committedStrokes(strokes: StrokesByTurn): RemoteStroke[] {
  return Object.entries(strokes)
    .sort(([one], [other]) => Number(one) - Number(other))
    .flatMap(([turnKey, { uid, paths }]) => remoteStrokes(turnKey, uid, paths))
}

/** The whole drawing: the current turn's live strokes, until its committed ones take their place. */
export function flattenDrawingStrokes(
  strokes: StrokesByTurn,
  livePaths: readonly DrawingPath[],
  turnIndex: number,
  drawerUid: string,
): RemoteStroke[] {
  const committed = committedStrokes(strokes)
  if (strokes[turnIndex]) return committed
  return [...committed, ...remoteStrokes(String(turnIndex), drawerUid, livePaths)]
}
