import type { DrawingLive, DrawingPath } from '@/core/onlineRoom'
import { paths } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'
import { encodeLiveWrite, finishedLines, initialLiveSendState } from '../rules/liveStroke'

export type LiveListener = (live: DrawingLive | null) => void

/**
 * Shows the others a drawing while it is being drawn. What gets lost on the way is not sent again:
 * the next stroke, and in the end the committed turn, bring everybody back in step.
 */
export class LiveStrokeStream {
  private listener: LiveListener | undefined
  private turnIndex: number | undefined
  /** Nothing of this turn was written yet; the node may still hold the last drawer's strokes. */
  private needsWholeWrite = true
  private turnPaths: readonly DrawingPath[] = []
  private current: DrawingPath | undefined
  private sendState = initialLiveSendState

  constructor(private readonly context: RoomContext) {}

  publishCurrent(stroke: DrawingPath) {
    const { svg, color, width } = stroke
    const target = this.target()
    const encoded = target && encodeLiveWrite(this.sendState, svg, color, width)
    if (!encoded) return
    this.current = stroke
    this.sendState = encoded.state
    const { reset, newChunks, tail } = encoded.write
    const current = { chunks: newChunks, tail, color, width }
    const path = paths.drawingLiveCurrent(target.code, target.round)
    if (this.needsWholeWrite) {
      this.writeWhole(target, current)
    } else if (reset) {
      this.send(this.context.database.set(path, current))
    } else {
      const added = Object.entries(newChunks).map(([chunk, text]) => [`chunks/${chunk}`, text])
      this.send(this.context.database.update(path, { tail, ...Object.fromEntries(added) }))
    }
  }

  /** The finger was lifted. */
  commitStroke(path: DrawingPath) {
    const target = this.target()
    if (!target) return
    const index = this.turnPaths.length
    this.turnPaths = [...this.turnPaths, path]
    this.current = undefined
    this.sendState = initialLiveSendState
    if (this.needsWholeWrite) {
      this.writeWhole(target)
    } else {
      // Nobody must see the finished stroke twice, or not at all.
      const update = { [`paths/${index}`]: path, current: { tail: '' } }
      const live = paths.drawingLive(target.code, target.round)
      this.send(this.context.database.update(live, update))
    }
  }

  undoStroke() {
    const target = this.target()
    if (!target || this.turnPaths.length === 0) return
    this.turnPaths = this.turnPaths.slice(0, -1)
    if (this.needsWholeWrite) {
      this.writeWhole(target)
    } else {
      const last = paths.drawingLivePath(target.code, target.round, this.turnPaths.length)
      this.send(this.context.database.remove(last))
    }
  }

  clearStrokes() {
    const target = this.target()
    if (!target) return
    this.turnPaths = []
    this.current = undefined
    this.sendState = initialLiveSendState
    this.writeWhole(target)
  }

  /** All that this player has drawn in their turn, before a reload too, and under the finger. */
  drawnInTurn(): readonly DrawingPath[] {
    if (!this.target()) return []
    return this.current ? [...this.turnPaths, this.current] : this.turnPaths
  }

  /** False also for lines that were there before a reload. */
  hasDrawnHere(): boolean {
    return this.target() !== null && !this.needsWholeWrite
  }

  receive(live: DrawingLive | null) {
    this.context.room.drawingLive = live
    this.listener?.(live)
  }

  /** One listener at a time: the screen that shows the drawing. */
  subscribe(listener: LiveListener): () => void {
    this.listener = listener
    return () => {
      if (this.listener === listener) this.listener = undefined
    }
  }

  resetTurn() {
    this.context.room.drawingLive = null
    this.beginTurn(undefined, [])
  }

  private beginTurn(index: number | undefined, drawn: readonly DrawingPath[]) {
    this.turnIndex = index
    this.needsWholeWrite = true
    this.turnPaths = drawn
    this.current = undefined
    this.sendState = initialLiveSendState
  }

  teardown() {
    this.resetTurn()
    this.listener = undefined
  }

  /** Where to write, while it is this device's turn to draw. */
  private target() {
    const { code, myUid, phase, drawingTurn, drawingLive } = this.context.room
    if (!code || !myUid || !phase || drawingTurn?.uid !== myUid) return null
    if (drawingTurn.index !== this.turnIndex) {
      // The page was loaded again in the middle of the turn, when the room knows more than the device.
      const isBack = this.turnIndex === undefined && drawingLive?.uid === myUid
      this.beginTurn(drawingTurn.index, isBack ? finishedLines(drawingLive) : [])
    }
    return { code, uid: myUid, round: phase.round }
  }

  private writeWhole(target: NonNullable<ReturnType<typeof this.target>>, current?: object) {
    this.needsWholeWrite = false
    const live = { uid: target.uid, paths: this.turnPaths, ...(current && { current }) }
    this.send(this.context.database.set(paths.drawingLive(target.code, target.round), live))
  }

  private send(write: Promise<void>) {
    // A lost piece is made good by the next whole write.
    write.catch(() => {})
  }
}
