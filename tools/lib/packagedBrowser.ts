import { spawnSync } from 'node:child_process'
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import { join, resolve } from 'node:path'
import type { LaunchOptions } from 'playwright-core'

const PACKAGE = 'node_modules/@sparticuz/chromium'
const PLACE = 'node_modules/.cache/browser'
const UNPACK = `import('@sparticuz/chromium').then(({ default: browser }) => browser.executablePath())`
/** Nobody is still unpacking by then. */
const ABANDONED_AFTER_MS = 3_600_000

/** The computer's own fonts come first. Without any, no page opens. */
const FONTS = `<?xml version="1.0"?>
<!DOCTYPE fontconfig SYSTEM "fonts.dtd">
<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <dir prefix="relative">fonts</dir>
</fontconfig>
`

/** How to start the browser that ships in a package. Programs that run side by side share it. */
export function packagedBrowser(): LaunchOptions {
  const { version } = JSON.parse(readFileSync(join(PACKAGE, 'package.json'), 'utf8'))
  const folder = resolve(PLACE, version)
  if (!existsSync(folder)) unpack(folder)
  const { LD_LIBRARY_PATH: libraries, FONTCONFIG_FILE: fonts } = process.env
  return {
    executablePath: join(folder, 'chromium'),
    args: ['--no-sandbox', '--disable-gpu'],
    env: {
      ...process.env,
      LD_LIBRARY_PATH: [libraries, librariesIn(folder)].filter(Boolean).join(':'),
      FONTCONFIG_FILE: fonts ?? join(folder, 'fonts.conf'),
    },
  }
}

const librariesIn = (folder: string) => join(folder, 'al2023/lib')

/** The folder gets its name when everything is in it. */
function unpack(folder: string) {
  mkdirSync(PLACE, { recursive: true })
  removeAbandoned()
  const unfinished = mkdtempSync(`${folder}-`)
  const unpacking = spawnSync(process.execPath, ['--eval', UNPACK], {
    encoding: 'utf8',
    // It unpacks into the temporary folder, and its libraries only where it takes itself to be in a cloud.
    env: { ...process.env, TMPDIR: unfinished, AWS_EXECUTION_ENV: 'nodejs20.x' },
  })
  if (unpacking.status !== 0) {
    rmSync(unfinished, { recursive: true })
    throw new Error(`The browser can't be unpacked.\n${unpacking.stderr}`)
  }
  writeFileSync(join(unfinished, 'fonts.conf'), FONTS)
  // Libraries of the computer's own suit it better.
  const startsAlone = spawnSync(join(unfinished, 'chromium'), ['--version']).status === 0
  if (startsAlone) rmSync(librariesIn(unfinished), { recursive: true })

  try {
    renameSync(unfinished, folder)
  } catch (error) {
    if (!existsSync(folder)) throw error
    // Another program was faster.
    rmSync(unfinished, { recursive: true })
  }
}

/** Older versions, and what was left when a program was ended halfway. */
function removeAbandoned() {
  for (const name of readdirSync(PLACE)) {
    const folder = join(PLACE, name)
    const { mtimeMs = 0 } = statSync(folder, { throwIfNoEntry: false }) ?? {}
    if (Date.now() - mtimeMs > ABANDONED_AFTER_MS) rmSync(folder, { recursive: true, force: true })
  }
}
