// Everything that has to hold before a change is good. `npm test -- rules walks` runs only these.
import { spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const results = mkdtempSync(join(tmpdir(), 'plovix-test-'))
const counted: string[] = []

const steps: Record<string, () => boolean> = {
  types: () =>
    run('node_modules/expo/bin/cli', 'customize', 'tsconfig.json') &&
    run('node_modules/typescript/bin/tsc', '--noEmit'),
  lint: () => run('node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'),
  rules: () => jest('app'),
  server: () => jest('server'),
  build: () => run('tools/run.mjs', 'size'),
  // Each walk brings a browser with several phones: more at once only wait for each other.
  walks: () => jest('walks', '--maxWorkers=50%'),
}

const wanted = process.argv.slice(2)
const failed: string[] = []
for (const [name, step] of Object.entries(steps)) {
  if (wanted.length && !wanted.includes(name)) continue
  const start = Date.now()
  console.log(`\n── ${name}`)
  if (!step()) failed.push(name)
  console.log(`── ${name}: ${((Date.now() - start) / 1000).toFixed(1)} s`)
}

const tests = counted.map((file) => JSON.parse(readFileSync(file, 'utf8')) as JestResult)
rmSync(results, { recursive: true })
if (failed.length) console.log(`\nNot sound: ${failed.join(', ')}`)
console.log(`\n${total(tests, 'numPassedTests')} passed, ${total(tests, 'numFailedTests')} failed`)
process.exitCode = failed.length ? 1 : 0

interface JestResult {
  readonly numPassedTests: number
  readonly numFailedTests: number
}

function jest(project: string, ...options: string[]): boolean {
  const file = join(results, `${project}.json`)
  const sound = run(
    'node_modules/jest/bin/jest.js',
    '--selectProjects',
    project,
    '--json',
    `--outputFile=${file}`,
    ...options,
  )
  counted.push(file)
  return sound
}

function run(program: string, ...args: string[]): boolean {
  const { status } = spawnSync(process.execPath, [program, ...args], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  })
  return status === 0
}

function total(tests: readonly JestResult[], field: keyof JestResult): number {
  return tests.reduce((sum, test) => sum + test[field], 0)
}
