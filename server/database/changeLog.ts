import {
  closeSync,
  existsSync,
  fsyncSync,
  openSync,
  readFileSync,
  renameSync,
  writeSync,
} from 'node:fs'

/** Size at which the log is written anew from what is left of it. */
const REWRITE_AFTER_BYTES = 32 * 1024 * 1024
const RETRY_AFTER_FAILURE_MS = 10_000

/**
 * A file of records, one a line. A record is in the file before its change is confirmed to anyone,
 * so even a killed server loses nothing. From time to time, and at every start, a snapshot in the
 * same format takes the file's place in one step.
 */
export class ChangeLog<Entry> {
  private file: number | null = null
  private size = 0
  private snapshot: { readonly file: number; readonly rest: Iterator<Entry> } | null = null
  private failedAt = Number.NEGATIVE_INFINITY

  /** `contents` lists the entries that say what all entries so far have come to. */
  constructor(
    private readonly path: string,
    private readonly contents: () => Iterable<Entry>,
    private readonly log: (message: string) => void,
  ) {}

  /** What a file holds; a last line that a crash cut off is left out. */
  static read(path: string, log: (message: string) => void): unknown[] {
    if (!existsSync(path)) return []
    const entries: unknown[] = []
    let damaged = 0
    // The whole file may be longer than a text can be.
    const content = readFileSync(path)
    for (let start = 0, end = 0; start < content.length; start = end + 1) {
      end = content.indexOf('\n', start)
      if (end === -1) end = content.length
      if (end === start) continue
      try {
        entries.push(JSON.parse(content.toString('utf8', start, end)))
      } catch {
        damaged += 1
      }
    }
    if (damaged > 0) log(`${path}: ${damaged} unfinished line(s) left out`)
    return entries
  }

  append(entry: Entry) {
    const line = `${JSON.stringify(entry)}\n`
    this.guard(() => {
      if (this.file !== null) this.size += writeSync(this.file, line)
      if (this.snapshot) writeSync(this.snapshot.file, line)
    })
    if (!this.snapshot && (this.file === null || this.size > REWRITE_AFTER_BYTES)) this.rewrite()
  }

  /** Writes the snapshot at once; the file then holds everything in its shortest form. */
  writeSnapshot() {
    this.guard(() => {
      this.beginSnapshot()
      while (this.continueSnapshot());
    })
  }

  close() {
    this.writeSnapshot()
    if (this.file !== null) closeSync(this.file)
    this.file = null
    this.failedAt = Number.POSITIVE_INFINITY
  }

  /** Writes the snapshot in small steps between other work. */
  rewrite() {
    if (Date.now() < this.failedAt + RETRY_AFTER_FAILURE_MS) return
    this.guard(() => this.beginSnapshot())
    const step = () => {
      let goesOn = false
      this.guard(() => {
        goesOn = this.continueSnapshot()
      })
      if (goesOn) setImmediate(step)
    }
    setImmediate(step)
  }

  private beginSnapshot() {
    if (this.snapshot) closeSync(this.snapshot.file)
    this.snapshot = {
      file: openSync(`${this.path}.new`, 'w'),
      rest: this.contents()[Symbol.iterator](),
    }
  }

  // Changes made meanwhile go to both files. One that precedes its room's line here is contained
  // in that line, one that follows it is applied on top.
  private continueSnapshot(): boolean {
    if (!this.snapshot) return false
    const { file, rest } = this.snapshot
    const next = rest.next()
    if (!next.done) {
      writeSync(file, `${JSON.stringify(next.value)}\n`)
      return true
    }
    fsyncSync(file)
    renameSync(`${this.path}.new`, this.path)
    if (this.file !== null) closeSync(this.file)
    this.file = file
    this.size = 0
    this.snapshot = null
    return false
  }

  /** A full disk must not end the games: they go on unsaved until a snapshot succeeds again. */
  private guard(work: () => void) {
    try {
      work()
    } catch (error) {
      this.log(`Rooms can't be saved: ${error instanceof Error ? error.message : error}`)
      this.failedAt = Date.now()
      for (const file of [this.file, this.snapshot?.file]) if (file) closeSync(file)
      this.file = null
      this.snapshot = null
    }
  }
}
