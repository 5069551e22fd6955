import type { KeyValueStore } from '@/platform/keyValueStore'

/** One fact on the device. Reading and writing may fail, and the caller decides what follows. */
export class StoredValue {
  private lastUpdate: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly store: KeyValueStore,
    private readonly key: string,
  ) {}

  read = () => this.store.read(this.key)

  write = (text: string) => this.store.write(this.key, text)

  /** Writes what follows from the stored text. Updates wait for each other, so that none is lost. */
  update(next: (text: string | null) => string): Promise<string> {
    const update = this.lastUpdate.then(async () => {
      const text = next(await this.read())
      await this.write(text)
      return text
    })
    // The caller hears of a failure; the next update only has to come after it.
    this.lastUpdate = update.catch(() => {})
    return update
  }
}

/** The outcome, or the fallback when the device's storage fails: no game stops for a lost record. */
export async function orElse<Value, Fallback>(
  outcome: Promise<Value>,
  fallback: Fallback,
): Promise<Value | Fallback> {
  try {
    return await outcome
  } catch {
    return fallback
  }
}

export const parseCount = (text: string | null | undefined) => Number.parseInt(text ?? '', 10) || 0

export class Flag {
  private readonly value: StoredValue

  constructor(store: KeyValueStore, key: string) {
    this.value = new StoredValue(store, key)
  }

  get = () =>
    orElse(
      this.value.read().then((text) => text === 'true'),
      false,
    )

  /** Null while nothing is stored. */
  getDecision = () =>
    orElse(
      this.value.read().then((text) => (text === null ? null : text === 'true')),
      null,
    )

  set = (isSet: boolean) => orElse(this.value.write(String(isSet)), undefined)

  mark = () => this.set(true)
}

export class Counter {
  private readonly value: StoredValue

  constructor(store: KeyValueStore, key: string) {
    this.value = new StoredValue(store, key)
  }

  get = () => orElse(this.value.read().then(parseCount), 0)

  /** The new count; nothing when it couldn't be read or written, and then the old one stays. */
  increment = () =>
    orElse(this.value.update((text) => String(parseCount(text) + 1)).then(parseCount), undefined)
}
