import type { DrawingPath } from '@/core/onlineRoom'
import type { roomService } from '@/room-engine'

export type SubmitTrigger = 'done' | 'time_up'

interface DrawerState {
  readonly paths: readonly DrawingPath[]
  /** How many of them were drawn before the page was reloaded. This canvas doesn't have those. */
  readonly restored: number
  /** Once it isn't "open", no line can be added that the others would never see. */
  readonly submission: 'open' | 'pending' | 'done'
}

export interface Submitted {
  readonly trigger: SubmitTrigger
  readonly committed: boolean
  readonly paths: readonly DrawingPath[]
}

type Room = Pick<
  typeof roomService,
  'drawnInTurn' | 'commitLiveStroke' | 'undoLiveStroke' | 'clearLiveStrokes' | 'submitTurn'
>

/** One turn of this device's player: the lines that they have drawn, and how they are handed in. */
export class DrawerTurn {
  private state: DrawerState
  private readonly listeners = new Set<() => void>()
  /** Asked for while a submission was under way: done if that one fails. */
  private nextTrigger: SubmitTrigger | undefined

  constructor(
    private readonly room: Room,
    private readonly submitted: (submission: Submitted) => void,
  ) {
    const paths = room.drawnInTurn()
    this.state = { paths, restored: paths.length, submission: 'open' }
  }

  readonly getState = () => this.state

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  readonly add = (path: DrawingPath) => {
    this.change({ paths: [...this.state.paths, path] })
    this.room.commitLiveStroke(path)
  }

  undo() {
    const paths = this.state.paths.slice(0, -1)
    this.change({ paths, restored: Math.min(this.state.restored, paths.length) })
    this.room.undoLiveStroke()
  }

  clear() {
    this.change({ paths: [], restored: 0 })
    this.room.clearLiveStrokes()
  }

  /** `takeLiveStroke` ends the line under the finger, which belongs to the drawing too. */
  async submit(trigger: SubmitTrigger, takeLiveStroke: () => DrawingPath | null | undefined) {
    if (this.state.submission === 'pending') this.nextTrigger = trigger
    if (this.state.submission !== 'open') return
    const last = takeLiveStroke()
    if (last) this.add(last)
    this.change({ submission: 'pending' })

    let committed = await this.send(trigger)
    if (!committed && this.nextTrigger) committed = await this.send(this.nextTrigger)
    this.nextTrigger = undefined
    this.change({ submission: committed ? 'done' : 'open' })
  }

  private async send(trigger: SubmitTrigger) {
    const { paths } = this.state
    const committed = await this.room.submitTurn(paths)
    this.submitted({ trigger, committed, paths })
    return committed
  }

  private change(change: Partial<DrawerState>) {
    this.state = { ...this.state, ...change }
    for (const listener of this.listeners) listener()
  }
}
