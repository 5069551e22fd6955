import { cpSync, existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Pages that were opened before an update still fetch parts of the game that they know. */
const KEPT_MS = 30 * 24 * 60 * 60_000
/** Whoever builds many times a day needs no month of it. */
const KEPT_BUILDS = 20
/** Files whose name changes with their content: no other build has one of the same name. */
const HASHED_NAME = /[.-][0-9a-f]{32}\./

/** Files of earlier builds in a folder, with the time at which an update replaced them. */
type Replaced = Readonly<Record<string, number>>

const listOf = (webDir: string) => `${webDir}.replaced.json`

export function earlierFiles(webDir: string): Replaced {
  const list = listOf(webDir)
  return existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')) : {}
}

/** Brings what open pages may still ask for from the last build into the new one. */
export function keepEarlierFiles(webDir: string, newDir: string, now = Date.now()) {
  const known = earlierFiles(webDir)
  const replaced = filesIn(webDir)
    .filter((file) => HASHED_NAME.test(file) && !existsSync(join(newDir, file)))
    .map((file) => [file, known[file] ?? now] as const)
  const updates = [...new Set(replaced.map(([, time]) => time))].sort((a, b) => b - a)
  const since = Math.max(now - KEPT_MS, updates[KEPT_BUILDS - 1] ?? 0)
  const kept = replaced.filter(([, time]) => time >= since)
  for (const [file] of kept) cpSync(join(webDir, file), join(newDir, file))
  writeFileSync(listOf(webDir), JSON.stringify(Object.fromEntries(kept), null, 1))
}

const filesIn = (dir: string) =>
  existsSync(dir)
    ? readdirSync(dir, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile())
        .map((entry) => join(entry.parentPath, entry.name).slice(dir.length + 1))
    : []
