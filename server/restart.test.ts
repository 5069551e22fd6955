import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, symlinkSync } from 'node:fs'
import { join } from 'node:path'
import { createDatabaseClient } from '@/platform/databaseClient'
import { lockFolder } from './folderLock'
import { startGameServer } from './index'
import { newRoom, TestServer, until } from './testing'

const ROOM = 'rooms/ABCD'
const server = new TestServer()
beforeAll(() => server.start())
afterAll(() => server.stop())

test('a restart in mid-game goes unnoticed but for the pause', async () => {
  const [host, guest] = await Promise.all([server.phone(), server.phone()])
  await host.database.set(ROOM, newRoom(host.uid))
  const names: unknown[] = []
  guest.database.onValue(`${ROOM}/meta/round`, (value) => names.push(value))
  await until(() => names.length === 1)

  await server.restart()
  // Written while the connection is still down; the same listener hears it, and the id is the same.
  await host.database.set(`${ROOM}/meta/round`, 3)
  await until(() => names.includes(3))
  expect(await guest.database.get(`${ROOM}/players/${host.uid}/name`)).toBe('Host')
})

test('a second server on the folder is refused, and leaves no lock behind', async () => {
  const { dataDir, log } = server
  const second = startGameServer({
    port: 0,
    dataDir,
    webDir: dataDir,
    log: (line) => log.push(line),
  })
  await expect(second).rejects.toThrow(`Another game server is using ${dataDir}`)
  await server.restart()
})

test('a folder has one lock, by whatever name it is called', async () => {
  const folder = join(server.dataDir, 'long'.repeat(30))
  const shortName = join(server.dataDir, 'short')
  mkdirSync(folder)
  symlinkSync(folder, shortName, 'junction')
  const lock = await lockFolder(folder, console.log)
  expect(await lockFolder(shortName, console.log)).toBeNull()
  await lock?.release()
})

test('a killed server has kept every confirmed write, and who was connected', async () => {
  const program = join(__dirname, 'main.ts')
  // Longer than the path of a socket can be.
  const dataDir = join(server.dataDir, 'killed'.repeat(20))
  const run = async () => {
    const running = spawn(process.execPath, ['--import', 'tsx', program], {
      env: { ...process.env, PORT: '0', DATA_DIR: dataDir },
    })
    const [greeting] = await once(running.stdout, 'data')
    return { running, address: String(greeting).match(/http:\S+/)?.[0] ?? '' }
  }
  const first = await run()
  const phone = createDatabaseClient({ server: first.address, name: 'killed' })
  const uid = await phone.auth.signInAnonymously()
  await phone.database.set(ROOM, newRoom(uid))
  await phone.database.onDisconnect(`${ROOM}/meta/hostDisconnectedAt`).set(1)
  for (let round = 0; round < 50; round++) await phone.database.set(`${ROOM}/meta/round`, round)
  first.running.kill('SIGKILL')
  await once(first.running, 'exit')
  await phone.close()

  const second = await run()
  const other = createDatabaseClient({ server: second.address, name: 'afterwards' })
  expect(await other.database.get(`${ROOM}/meta`)).toEqual({
    ...newRoom(uid).meta,
    createdAt: expect.any(Number),
    expiresAt: expect.any(Number),
    round: 49,
  })
  await other.close()
  second.running.kill('SIGTERM')
  // Windows ends a program without asking it.
  const end = process.platform === 'win32' ? [null, 'SIGTERM'] : [0, null]
  expect(await once(second.running, 'exit')).toEqual(end)
})
