/** A dialog that a browser must draw itself, since it has none that fits the game. */
interface DialogRequest {
  readonly title: string
  readonly message?: string
  readonly confirm?: string
  /** Absent in a plain notice. */
  readonly cancel?: string
  readonly isDestructive?: boolean
  readonly mustBeAnswered?: boolean
  readonly answer: (isConfirmed: boolean) => void
}

let waiting: readonly DialogRequest[] = []
const listeners = new Set<() => void>()

function change(next: readonly DialogRequest[]) {
  waiting = next
  for (const listener of listeners) listener()
}

/** Dialogs stand in line: the next one opens when the one before it is answered. */
export function requestDialog(request: DialogRequest) {
  change([...waiting, request])
}

export function answerDialog(request: DialogRequest, isConfirmed: boolean) {
  if (!waiting.includes(request)) return
  change(waiting.filter((other) => other !== request))
  request.answer(isConfirmed)
}

export const currentDialog = () => waiting[0]

export function subscribeToDialogs(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
