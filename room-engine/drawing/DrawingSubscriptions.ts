import type { PhaseName } from '@/core/onlineRoom'
import { drawingOrderReceived, drawingStrokesReceived, drawingTurnReceived } from '@/core/store'
import type { HostController } from '../host/HostController'
import { keepUnchanged } from '../keepUnchanged'
import {
  parseDrawingLive,
  parseDrawingOrder,
  parseDrawingStrokes,
  parseDrawingTurn,
} from '../protocol/parsers'
import { paths } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'
import type { LiveStrokeStream } from './LiveStrokeStream'

interface Attached {
  readonly round: number
  detach(): void
}

interface Needed {
  readonly turn: boolean
  readonly strokes: boolean
}

const NOTHING: Needed = { turn: false, strokes: false }

/** What each phase of a drawing game listens to. */
const NEEDED: Readonly<Record<PhaseName, Needed>> = {
  lobby: NOTHING,
  // Already here, so that the first stroke finds everybody ready.
  roleReveal: { turn: true, strokes: true },
  discussion: NOTHING,
  drawing: { turn: true, strokes: true },
  voting: { turn: false, strokes: true },
  results: { turn: false, strokes: true },
}

/** Listens to the drawing of the current round, and only while a phase needs it. */
export class DrawingSubscriptions {
  private turn: Attached | undefined
  private strokes: Attached | undefined

  constructor(
    private readonly context: RoomContext,
    private readonly hostController: HostController,
    private readonly liveStroke: LiveStrokeStream,
  ) {}

  sync() {
    const { code, phase, meta } = this.context.room
    if (!code || !phase) {
      this.detachAll()
      return
    }
    // A phone may hear of the drawing before it knows the mode.
    const isDrawingGame = phase.name === 'drawing' || meta?.settings.gameMode === 'drawing'
    const needed = isDrawingGame ? NEEDED[phase.name] : NOTHING
    if (needed.strokes) this.attachStrokes(code, phase.round)
    else this.detachStrokes()
    if (needed.turn) this.attachTurn(code, phase.round)
    else this.detachTurn()
  }

  detachAll() {
    this.detachTurn()
    this.detachStrokes()
  }

  private attachStrokes(code: string, round: number) {
    if (this.strokes?.round === round) return
    this.detachStrokes()
    const { room, store, database } = this.context
    const detach = database.onValue(paths.drawingStrokes(code, round), (value) => {
      room.drawingStrokes = keepUnchanged(room.drawingStrokes, parseDrawingStrokes(value))
      store.dispatch(drawingStrokesReceived(room.drawingStrokes))
      this.hostController.reconcile()
    })
    this.strokes = { round, detach }
  }

  private attachTurn(code: string, round: number) {
    if (this.turn?.round === round) return
    this.detachTurn()
    const { room, store, database } = this.context
    const detachers = [
      // First, so that a drawer who loads the page again in their turn has their lines when it shows.
      database.onValue(paths.drawingLive(code, round), (value) => {
        this.liveStroke.receive(parseDrawingLive(value))
      }),
      database.onValue(paths.drawingTurn(code, round), (value) => {
        room.drawingTurn = parseDrawingTurn(value)
        this.hostController.turnEchoed()
        store.dispatch(drawingTurnReceived(room.drawingTurn))
        this.hostController.scheduleTurnTimer()
        this.hostController.reconcile()
      }),
      database.onValue(paths.drawingOrder(code, round), (value) => {
        room.drawingOrder = parseDrawingOrder(value)
        store.dispatch(drawingOrderReceived(room.drawingOrder))
        this.hostController.reconcile()
      }),
    ]
    const detach = () => {
      for (const detachOne of detachers) detachOne()
    }
    this.turn = { round, detach }
  }

  private detachTurn() {
    if (!this.turn) return
    this.turn.detach()
    this.turn = undefined
    const { room, store } = this.context
    room.drawingTurn = null
    room.drawingOrder = []
    this.hostController.turnEchoed()
    this.hostController.scheduleTurnTimer()
    this.liveStroke.resetTurn()
    store.dispatch(drawingTurnReceived(null))
    store.dispatch(drawingOrderReceived([]))
  }

  private detachStrokes() {
    if (!this.strokes) return
    this.strokes.detach()
    this.strokes = undefined
    this.context.room.drawingStrokes = {}
    this.context.store.dispatch(drawingStrokesReceived({}))
  }
}
