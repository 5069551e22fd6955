// How fast strokes reach the other phones: real clients, access rules on, everything on this
// computer. `npm run bench:server` prints the table and fails when a limit is missed.
import { type ChildProcess, fork } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { availableParallelism, tmpdir } from 'node:os'
import { join } from 'node:path'
import { createDatabaseClient, SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { startGameServer } from './index'

interface Load {
  readonly rooms: number
  readonly phonesPerRoom: number
  readonly strokesPerSecond: number
  /** The slowest that 99 of 100 strokes may be. */
  readonly limitMs?: number
}

const GAMES: readonly Load[] = [
  { rooms: 1, phonesPerRoom: 20, strokesPerSecond: 10, limitMs: 15 },
  { rooms: 200, phonesPerRoom: 6, strokesPerSecond: 10, limitMs: 100 },
]
/** The same number of strokes a second spread over more and more rooms: their cost must not grow. */
const SPREAD: readonly Load[] = [
  { rooms: 50, phonesPerRoom: 4, strokesPerSecond: 8 },
  { rooms: 200, phonesPerRoom: 4, strokesPerSecond: 2 },
  { rooms: 800, phonesPerRoom: 4, strokesPerSecond: 0.5 },
]
const WARM_UP_MS = 2000
const MEASURED_MS = 8000
const MOST_WORKERS = 6
const CODE_SYMBOLS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'

interface Measured {
  readonly delaysMs: number[]
  readonly strokes: number
}

async function main() {
  const [role, argument = ''] = process.argv.slice(2)
  process.on('disconnect', () => process.exit())
  if (role === 'server') return serve(argument)
  if (role === 'phones') return play(JSON.parse(argument))

  let missed = false
  console.log('rooms  phones  strokes/s   median    99 %   server time per stroke')
  for (const load of [...GAMES, ...SPREAD]) {
    if (load === SPREAD[0]) console.log('\nThe same strokes over more rooms:')
    const { delaysMs, strokes, cpuMs } = await measure(load)
    const at = (share: number) => delaysMs[Math.floor(delaysMs.length * share)] ?? Number.NaN
    const tooSlow = load.limitMs !== undefined && !(at(0.99) <= load.limitMs)
    missed ||= tooSlow
    console.log(
      String(load.rooms).padStart(5),
      String(load.rooms * load.phonesPerRoom).padStart(7),
      String(Math.round((strokes * 1000) / MEASURED_MS)).padStart(10),
      `${at(0.5).toFixed(1)} ms`.padStart(9),
      `${at(0.99).toFixed(1)} ms`.padStart(9),
      `${((cpuMs * 1000) / strokes).toFixed(0)} µs`.padStart(12),
      load.limitMs ? `  (limit ${load.limitMs} ms${tooSlow ? ': MISSED' : ''})` : '',
    )
  }
  process.exit(missed ? 1 : 0)
}

async function measure(load: Load) {
  const dataDir = mkdtempSync(join(tmpdir(), 'bench-'))
  const server = start('server', dataDir)
  const [port] = await once(server, 'message')
  const workers = Math.min(load.rooms, MOST_WORKERS, Math.max(1, availableParallelism() - 2))
  const phones = Array.from({ length: workers }, (_, worker) =>
    start('phones', JSON.stringify({ port, load, worker, workers })),
  )
  try {
    await Promise.all(phones.map((worker) => once(worker, 'message')))
    for (const worker of phones) worker.send('draw')
    await pause(WARM_UP_MS)
    server.send('cpu')
    const [cpuBefore] = await once(server, 'message')
    const results = Promise.all(phones.map((worker) => once(worker, 'message')))
    await pause(MEASURED_MS)
    server.send('cpu')
    const [cpuAfter] = await once(server, 'message')
    const measured: Measured[] = (await results).map(([result]) => result)
    return {
      delaysMs: measured.flatMap(({ delaysMs }) => delaysMs).sort((a, b) => a - b),
      strokes: measured.reduce((sum, { strokes }) => sum + strokes, 0),
      cpuMs: cpuAfter - cpuBefore,
    }
  } finally {
    for (const child of [...phones, server]) child.kill('SIGKILL')
    await once(server, 'exit')
    rmSync(dataDir, { recursive: true })
  }
}

function start(role: string, argument: string): ChildProcess {
  const child = fork(__filename, [role, argument], { execArgv: ['--import', 'tsx'] })
  // It has printed why, and without it the others would be measured wrongly or wait for ever.
  child.on('exit', (code) => {
    if (code) process.exit(1)
  })
  return child
}

async function serve(dataDir: string) {
  const { port } = await startGameServer({ port: 0, dataDir, webDir: dataDir })
  process.on('message', () => {
    const { user, system } = process.cpuUsage()
    process.send?.((user + system) / 1000)
  })
  process.send?.(port)
}

interface Work {
  readonly port: number
  readonly load: Load
  readonly worker: number
  readonly workers: number
}

/** One worker's share of the rooms: all phones of a room live in one process and share its clock. */
async function play({ port, load, worker, workers }: Work) {
  const delaysMs: number[] = []
  const strokes: (() => void)[] = []
  for (let room = worker; room < load.rooms; room += workers) {
    strokes.push(await openRoom(room, port, load.phonesPerRoom, (delay) => delaysMs.push(delay)))
  }
  process.send?.('ready')
  await once(process, 'message')

  const intervalMs = 1000 / load.strokesPerSecond
  let drawn = 0
  for (const stroke of strokes) {
    setTimeout(() => {
      setInterval(() => {
        stroke()
        drawn += 1
      }, intervalMs)
    }, Math.random() * intervalMs)
  }
  await pause(WARM_UP_MS)
  delaysMs.length = 0
  drawn = 0
  await pause(MEASURED_MS)
  process.send?.({ delaysMs, strokes: drawn } satisfies Measured)
}

/** A room in the middle of a drawing; answers what adds to the line and sends it. */
async function openRoom(
  room: number,
  port: number,
  phoneCount: number,
  seen: (delayMs: number) => void,
) {
  const phones = await Promise.all(
    Array.from({ length: phoneCount }, async (_, phone) => {
      const name = `${room} ${phone}`
      const client = createDatabaseClient({ server: `http://127.0.0.1:${port}`, name })
      return { ...client, uid: await client.auth.signInAnonymously() }
    }),
  )
  const [drawer, ...others] = phones
  if (!drawer) throw new Error('A room needs a phone')
  const path = `rooms/${codeOf(room)}`
  const now = Date.now()
  const player = { name: 'Player', joinedAt: SERVER_TIMESTAMP, connected: true }
  await drawer.database.set(path, {
    meta: { hostUid: drawer.uid, createdAt: now, expiresAt: now + 5_400_000, status: 'inProgress' },
    players: Object.fromEntries(phones.map(({ uid }) => [uid, player])),
    phase: { name: 'drawing', round: 0, roundKey: '0', changedAt: now },
    drawing: { 0: { order: [drawer.uid], turn: { index: 0, indexKey: '0', uid: drawer.uid } } },
  })
  const live = `${path}/drawing/0/live`
  await drawer.database.set(live, { uid: drawer.uid, current: { tail: '' } })
  for (const { database, uid } of phones) {
    for (const node of ['meta', 'players', 'phase', 'rounds', `private/${uid}`]) {
      database.onValue(`${path}/${node}`, () => {}, fail)
    }
  }
  let ready = 0
  for (const { database } of others) {
    const follow = (tail: unknown) => {
      const sentAt = Number.parseFloat(String(tail))
      if (sentAt) seen(performance.now() - sentAt)
      else ready += 1
    }
    database.onValue(`${live}/current/tail`, follow, fail)
  }
  while (ready < others.length) await pause(5)

  const line = 'L123.4 567.8'.repeat(20)
  return () => {
    drawer.database.update(`${live}/current`, { tail: `${performance.now()} ${line}` })
  }
}

function fail(refused: Error) {
  throw refused
}

const codeOf = (room: number) =>
  [32_768, 1024, 32, 1].map((unit) => CODE_SYMBOLS[Math.floor(room / unit) % 32]).join('')

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

main()
