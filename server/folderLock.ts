import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { realpathSync, rmSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

interface FolderLock {
  release(): Promise<void>
}

export class FolderTaken extends Error {
  constructor(folder: string) {
    super(
      `Another game server is using ${folder}: it answers at ${lockIn(folder)}. ` +
        'End it, or choose another folder with DATA_DIR.',
    )
  }
}

/** Where no socket can lie in a folder: some network and shared drives. */
const UNSUPPORTED = ['ENOTSUP', 'EOPNOTSUPP', 'EINVAL', 'ENAMETOOLONG']

/**
 * Keeps a second server out of the folder: each would overwrite what the other has saved. The lock
 * is a socket that only a running server answers, so the system opens it however that one ends.
 * Answers null when another server has it.
 */
export async function lockFolder(
  folder: string,
  log: (message: string) => void,
): Promise<FolderLock | null> {
  const path = lockIn(folder)
  try {
    return await listenAt(path)
  } catch (error) {
    const { code = '', message } = error as NodeJS.ErrnoException
    if (UNSUPPORTED.includes(code)) {
      log(`${folder} can't be locked (${message}): see to it that no other server uses it.`)
      return { release: async () => {} }
    }
    if (code !== 'EADDRINUSE') throw error
    if (await isAnswered(path)) return null
    rmSync(path, { force: true })
    return listenAt(path)
  }
}

/** The system cuts a longer name without a word, and the lock then lies elsewhere. */
const LONGEST_SOCKET_BYTES = 103

function lockIn(folder: string): string {
  // A folder has one lock, whether it is named by a short path or by a long one.
  const path = realpathSync(folder)
  if (process.platform === 'win32') return `\\\\?\\pipe\\${path.replaceAll('\\', '/')}`
  const inside = join(path, 'server.lock')
  if (Buffer.byteLength(inside) <= LONGEST_SOCKET_BYTES) return inside
  const name = createHash('sha256').update(path).digest('hex').slice(0, 16)
  return join(tmpdir(), `game-server-${name}.lock`)
}

async function listenAt(path: string): Promise<FolderLock> {
  const server = createServer((visitor) => visitor.destroy())
  server.listen(path)
  await once(server, 'listening')
  server.unref()
  return {
    async release() {
      server.close()
      await once(server, 'close')
    },
  }
}

/** A server that was killed leaves its socket behind, and nobody answers there. */
async function isAnswered(path: string): Promise<boolean> {
  const visitor = connect(path)
  try {
    await once(visitor, 'connect')
    return true
  } catch (error) {
    const { code } = error as NodeJS.ErrnoException
    return code !== 'ECONNREFUSED' && code !== 'ENOENT'
  } finally {
    visitor.destroy()
  }
}
