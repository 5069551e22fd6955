import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { keepEarlierFiles } from './earlierFiles'

/** Everything that the browser version is made of. */
const SOURCES = [
  'app.config.ts',
  'app.json',
  'assets',
  'babel.config.js',
  'content',
  'core',
  'index.ts',
  'metro.config.js',
  'package-lock.json',
  'platform',
  'public',
  'room-engine',
  'routes',
  'screens',
  'services',
  'ui-kit',
]
const NOT_SHIPPED = /\.test\.tsx?$/
const LONGEST_SCAN_MS = 15_000

/** Where the browser version is built, from the project's root. */
export const WEB_DIR = process.env.WEB_DIR ?? 'dist/web'

interface WebBuild {
  readonly quiet?: boolean
  readonly webDir?: string
  /** A folder with modules that replace the game's own under the same paths. */
  readonly standIns?: string
}

/** Builds the browser version, unless it is there already from the same sources and settings. */
export function buildWeb({ quiet = false, webDir = WEB_DIR, standIns }: WebBuild = {}): string {
  const stamp = join(webDir, '..', `.${webDir.replace(/\W+/g, '-')}.sources`)
  const sources = fingerprint(standIns ? [...SOURCES, standIns] : SOURCES)
  if (existsSync(join(webDir, 'index.html')) && readIfThere(stamp) === sources) return webDir

  console.log('Building the browser version …')
  const newDir = `${webDir}.new`
  const expo = spawnSync(
    process.execPath,
    ['node_modules/expo/bin/cli', 'export', '--platform', 'web', '--output-dir', newDir],
    {
      stdio: quiet ? 'pipe' : ['ignore', 'ignore', 'inherit'],
      encoding: 'utf8',
      env: {
        ...process.env,
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
        CI: '1',
        ...(standIns && { STAND_INS: standIns }),
      },
    },
  )
  if (expo.status !== 0)
    throw new Error(`The browser version can't be built.\n${expo.stderr ?? ''}`)
  keepEarlierFiles(webDir, newDir)
  rmSync(stamp, { force: true })
  rmSync(webDir, { recursive: true, force: true, maxRetries: 10 })
  moveWhenFree(newDir, webDir)
  writeFileSync(stamp, sources)
  return webDir
}

/** Windows moves no folder in which a file is open, and its virus scanner reads what is new. */
function moveWhenFree(from: string, to: string) {
  const end = Date.now() + LONGEST_SCAN_MS
  for (;;) {
    try {
      return renameSync(from, to)
    } catch (error) {
      const { code = '' } = error as NodeJS.ErrnoException
      if (!['EPERM', 'EACCES', 'EBUSY'].includes(code) || Date.now() > end) throw error
    }
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 100)
  }
}

function fingerprint(parts: readonly string[]): string {
  const hash = createHash('sha256')
  for (const [name, value] of Object.entries(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}\n`)
  }
  const settingFiles = readdirSync('.').filter((name) => name.startsWith('.env'))
  for (const file of [...parts, ...settingFiles].flatMap(filesBelow)) {
    hash.update(`${file}\n`).update(readFileSync(file))
  }
  return hash.digest('hex')
}

function filesBelow(path: string): string[] {
  if (!existsSync(path)) return []
  try {
    return readdirSync(path)
      .sort()
      .flatMap((name) => filesBelow(join(path, name)))
  } catch {
    // Not a folder.
    return NOT_SHIPPED.test(path) ? [] : [path]
  }
}

function readIfThere(file: string) {
  return existsSync(file) ? readFileSync(file, 'utf8') : undefined
}
