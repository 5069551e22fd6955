import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import WebSocket from 'ws'
import { createDatabaseClient, type DatabaseClient } from '@/platform/databaseClient'
import { type GameServer, type GameServerOptions, startGameServer } from './index'
import { limits } from './limits'

// Browsers and phones have it.
Object.assign(globalThis, { WebSocket })

/** A real server on a free port, and real clients of it. */
export class TestServer {
  readonly dataDir = mkdtempSync(join(tmpdir(), 'game-server-'))
  readonly log: string[] = []
  private readonly phones: DatabaseClient[] = []
  private server: GameServer | undefined

  constructor(private readonly options: Partial<GameServerOptions> = {}) {}

  get port(): number {
    return this.server?.port ?? 0
  }

  get address(): string {
    return addressAt(this.port)
  }

  async start(): Promise<this> {
    this.server = await startGameServer({
      port: this.port,
      dataDir: this.dataDir,
      webDir: this.dataDir,
      log: (message) => this.log.push(message),
      ...this.options,
    })
    return this
  }

  /** The server ends and a new one takes its port and its folder. */
  async restart() {
    await this.server?.close()
    await this.start()
  }

  /** `port`: that of a network on the way, when the phone doesn't reach it directly. */
  async phone(port = this.port) {
    const client = createDatabaseClient({
      server: addressAt(port),
      name: `phone ${this.port} ${this.phones.length}`,
    })
    this.phones.push(client)
    return { ...client, uid: await client.auth.signInAnonymously() }
  }

  async stop() {
    await Promise.all(this.phones.map((phone) => phone.close()))
    await this.server?.close()
    rmSync(this.dataDir, { recursive: true })
  }
}

/** The database package treats `localhost` as no other name, and nobody's phone finds a server there. */
export const addressAt = (port: number) => `http://127.0.0.1:${port}`

export type TestPhone = Awaited<ReturnType<TestServer['phone']>>

/** Until Jest restores it. */
export const lower = (limit: keyof typeof limits, value: number) =>
  jest.replaceProperty(limits as Record<keyof typeof limits, number>, limit, value)

/** Waits until `condition` holds. */
export async function until(condition: () => boolean, limitMs = 10_000) {
  const end = Date.now() + limitMs
  while (!condition()) {
    if (Date.now() > end) throw new Error(`Not within ${limitMs} ms: ${condition}`)
    await new Promise((resolve) => setTimeout(resolve, 5))
  }
}

/** A new room as its host writes it. */
export const newRoom = (hostUid: string, now = Date.now()) => ({
  meta: { hostUid, createdAt: now, expiresAt: now + 5_400_000, status: 'open', round: -1 },
  players: { [hostUid]: { name: 'Host', joinedAt: now, connected: true } },
  phase: { name: 'lobby', round: 0, roundKey: '0', changedAt: now },
})
