// Prints what a browser downloads, compressed, beside its limit, and fails above one.
import { readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { earlierFiles } from './lib/earlierFiles.ts'
import { buildWeb } from './lib/web-build.ts'

/** Limits in kB, compressed with gzip. The first fitting line holds. */
const LIMITS: readonly (readonly [part: RegExp, kB: number])[] = [
  [/^first load$/, 500],
  // All further screens, fetched together once the first one stands.
  [/^afterStart$/, 210],
  [/./, 120],
]

const webDir = buildWeb()
const earlier = earlierFiles(webDir)
const page = readFileSync(join(webDir, 'index.html'), 'utf8')
const scripts = readdirSync(webDir, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.js') && !(file in earlier))
  .map((file) => ({
    name: basename(file).replace(/-[0-9a-f]{32}\.js$/, ''),
    first: page.includes(basename(file)),
    kB: gzipSync(readFileSync(join(webDir, file))).length / 1000,
  }))

const rows = [
  { name: 'first load', kB: sum(scripts.filter((script) => script.first)) },
  ...scripts.filter((script) => !script.first).sort((a, b) => b.kB - a.kB),
].map(({ name, kB }) => ({ name, kB, limit: limitOf(name) }))

for (const { name, kB, limit } of rows) {
  const verdict = kB > limit ? '  TOO LARGE' : ''
  console.log(`${kB.toFixed(0).padStart(6)} of ${String(limit).padStart(3)} kB  ${name}${verdict}`)
}
if (rows.some(({ kB, limit }) => kB > limit)) process.exitCode = 1

function limitOf(name: string): number {
  return LIMITS.find(([part]) => part.test(name))?.[1] ?? 0
}

function sum(parts: readonly { kB: number }[]): number {
  return parts.reduce((total, part) => total + part.kB, 0)
}
