import {
  closeSync,
  constants,
  copyFileSync,
  fstatSync,
  fsyncSync,
  ftruncateSync,
  openSync,
  readSync,
  renameSync,
  rmSync,
  writeSync,
} from 'node:fs'
import { limits } from '../limits'

/** What the log grows by before it is written anew from what is left of it. */
const REWRITE_AFTER_BYTES = 32 * 1024 * 1024
const RETRY_AFTER_FAILURE_MS = 10_000
const READ_BYTES = 1024 * 1024

/** The change isn't in the file, so nobody may hear that it was made. */
export class NotSaved extends Error {}

interface Format<Entry> {
  readonly isEntry: (line: unknown) => line is Entry
  /** The entries that say what all entries so far have come to. */
  readonly contents: () => Iterable<Entry>
}

/** A file, and up to where it holds whole lines: the next one is written there. */
interface Lines {
  readonly file: number
  end: number
}

/**
 * A file of records, one a line. A record is in the file before its change is confirmed to anyone,
 * so even a killed server loses nothing. From time to time, and at every start, a snapshot in the
 * same format takes the file's place in one step.
 */
export class ChangeLog<Entry> {
  private lines: Lines | null = null
  private snapshot: (Lines & { readonly rest: Iterator<Entry> }) | null = null
  private rewriteAt = REWRITE_AFTER_BYTES
  private failedAt = Number.NEGATIVE_INFINITY
  private isFull = false

  constructor(
    private readonly path: string,
    private readonly format: Format<Entry>,
    private readonly log: (message: string) => void,
  ) {}

  /**
   * Opens the file, and hands on what it holds. A last line that a crash cut off was never confirmed
   * and is left out. Other lines that can't be read are damage: a copy of the file is kept for it.
   */
  open(take: (entry: Entry) => void) {
    const file = openSync(this.path, constants.O_RDWR | constants.O_CREAT)
    const damaged: number[] = []
    let number = 0
    let end = 0
    for (const line of linesOf(file)) {
      number += 1
      end = line.end
      const entry = parse(line.text)
      if (this.format.isEntry(entry)) take(entry)
      else damaged.push(number)
    }
    this.lines = { file, end }
    if (end < fstatSync(file).size) this.log(`${this.path}: an unfinished last line is left out`)
    if (damaged.length > 0) {
      const copy = `${this.path}.damaged-${Date.now()}`
      copyFileSync(this.path, copy)
      const which = damaged.length === 1 ? `line ${damaged[0]}` : `${damaged.length} lines`
      this.log(`${this.path}: ${which} can't be read; the file is kept as ${copy}`)
    }
  }

  /** Throws `NotSaved` when the line can't be kept whole. */
  append(entry: Entry) {
    if (!this.lines) throw new NotSaved('The server is closing')
    const line = toLine(entry)
    try {
      write(this.lines, line)
    } catch (error) {
      if (!this.isFull) this.log(`Rooms can't be saved, changes are refused: ${reasonOf(error)}`)
      this.isFull = true
      // Without what is outdated in it the file may fit again.
      this.rewrite()
      throw new NotSaved("The server can't save it")
    }
    if (this.isFull) this.log('Rooms are saved again')
    this.isFull = false
    const { snapshot } = this
    if (snapshot) this.attempt(() => write(snapshot, line))
    else if (this.lines.end > this.rewriteAt) this.rewrite()
  }

  /** Writes the snapshot at once; the file then holds everything in its shortest form. */
  writeSnapshot() {
    this.attempt(() => {
      this.beginSnapshot()
      while (this.continueSnapshot());
    })
  }

  close() {
    if (!this.lines) return
    this.writeSnapshot()
    if (this.lines) closeSync(this.lines.file)
    this.lines = null
  }

  /** Writes the snapshot in small steps between other work. */
  rewrite() {
    if (performance.now() < this.failedAt + RETRY_AFTER_FAILURE_MS) return
    this.attempt(() => this.beginSnapshot())
    const { snapshot } = this
    const step = () => {
      if (snapshot && snapshot === this.snapshot && this.attempt(() => this.continueSnapshot())) {
        setImmediate(step)
      }
    }
    setImmediate(step)
  }

  private beginSnapshot() {
    this.dropSnapshot()
    this.snapshot = {
      file: openSync(`${this.path}.new`, 'w'),
      end: 0,
      rest: this.format.contents()[Symbol.iterator](),
    }
  }

  // Changes made meanwhile go to both files. One that precedes its room's line here is contained
  // in that line, one that follows it is applied on top.
  private continueSnapshot(): boolean {
    if (!this.snapshot || !this.lines) return false
    const { file, rest } = this.snapshot
    const next = rest.next()
    if (!next.done) {
      write(this.snapshot, toLine(next.value))
      return true
    }
    fsyncSync(file)
    this.replaceFile(this.lines, this.snapshot)
    this.rewriteAt = this.snapshot.end + REWRITE_AFTER_BYTES
    this.snapshot = null
    return false
  }

  /** Windows replaces no file that is open: it is closed first, and opened again should that fail. */
  private replaceFile(outdated: Lines, { file, end }: Lines) {
    this.lines = null
    try {
      closeSync(outdated.file)
      renameSync(`${this.path}.new`, this.path)
      this.lines = { file, end }
    } catch (error) {
      this.lines = { file: openSync(this.path, constants.O_RDWR), end: outdated.end }
      throw error
    }
  }

  /** A snapshot that fails costs nothing: the file that it was to replace is whole. */
  private attempt<Result>(work: () => Result): Result | undefined {
    try {
      return work()
    } catch (error) {
      if (!this.isFull) this.log(`${this.path} can't be shortened: ${reasonOf(error)}`)
      this.failedAt = performance.now()
      this.dropSnapshot()
      return undefined
    }
  }

  private dropSnapshot() {
    if (!this.snapshot) return
    closeSync(this.snapshot.file)
    this.snapshot = null
    rmSync(`${this.path}.new`, { force: true })
  }
}

/**
 * One at a time, with the place in the file where it ends: all together may be more than the memory
 * holds. Of a line that is too long itself only the end comes, which can't be read.
 */
function* linesOf(file: number): Generator<{ readonly text: string; readonly end: number }> {
  let buffer = Buffer.allocUnsafe(READ_BYTES)
  let filled = 0
  let position = 0
  for (;;) {
    const read = readSync(file, buffer, filled, buffer.length - filled, position)
    if (read === 0) return
    position += read
    filled += read
    const content = buffer.subarray(0, filled)
    let start = 0
    for (let end = content.indexOf('\n'); end !== -1; end = content.indexOf('\n', start)) {
      yield { text: content.toString('utf8', start, end), end: position - filled + end + 1 }
      start = end + 1
    }
    content.copyWithin(0, start)
    filled -= start
    if (filled < buffer.length) continue
    if (filled < limits.ALL_ROOMS_BYTES / 4) buffer = Buffer.concat([buffer], 2 * filled)
    else filled = 0
  }
}

const toLine = (entry: unknown) => Buffer.from(`${JSON.stringify(entry)}\n`)

/** On a full disk a write may put down a part only, and fail at the next one: that part goes again. */
function write(lines: Lines, line: Buffer) {
  try {
    for (let done = 0; done < line.length; ) {
      done += writeSync(lines.file, line, done, line.length - done, lines.end + done)
    }
  } catch (error) {
    ftruncateSync(lines.file, lines.end)
    throw error
  }
  lines.end += line.length
}

function parse(line: string): unknown {
  try {
    return JSON.parse(line)
  } catch {
    return undefined
  }
}

const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error))
