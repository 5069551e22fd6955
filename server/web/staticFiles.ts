import { readFile, stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, posix } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import { CONTENT_POLICY } from './contentPolicy'

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
}
const COMPRESSIBLE = /^(text|application)\/|svg|ttf|otf/
const SMALLEST_COMPRESSED_BYTES = 1024
/** The bundler puts a hash of the content into these names. */
const HASHED_NAME = /[.-][0-9a-f]{32}\./
/** A tenth larger than the best quality makes a script, in a thirtieth of its time. */
const BROTLI_QUALITY = 7

type Encoding = 'br' | 'gzip' | null

interface Served {
  readonly content: Buffer
  readonly etag: string
}

/** Serves the browser version: every path that names no file is a page of the app. */
export class StaticFiles {
  /** Compressed once for each version of a file. */
  private readonly served = new Map<string, Promise<Served>>()

  constructor(private readonly dir: string) {}

  async answer(path: string, request: IncomingMessage, response: ServerResponse) {
    const name = fileFor(path)
    const file = name && (await this.find(name))
    if (!file) {
      const isPage = name === 'index.html'
      response.writeHead(404, { 'content-type': TYPES['.txt'] })
      response.end(isPage ? 'The browser version has not been built yet: npm start' : 'Not found')
      return
    }
    const type = TYPES[extname(file.path)] ?? 'application/octet-stream'
    const isText = COMPRESSIBLE.test(type) && file.size >= SMALLEST_COMPRESSED_BYTES
    const encoding = isText ? bestEncoding(request.headers['accept-encoding']) : null
    const { content, etag } = await this.load(file, encoding)

    response.setHeader('content-type', type)
    response.setHeader('x-content-type-options', 'nosniff')
    if (type === TYPES['.html']) response.setHeader('content-security-policy', CONTENT_POLICY)
    response.setHeader('cache-control', cacheRule(name))
    response.setHeader('etag', etag)
    if (isText) response.setHeader('vary', 'accept-encoding')
    if (request.headers['if-none-match'] === etag) {
      response.writeHead(304).end()
      return
    }
    if (encoding) response.setHeader('content-encoding', encoding)
    response.setHeader('content-length', content.length)
    response.end(request.method === 'HEAD' ? undefined : content)
  }

  private async find(name: string) {
    const path = join(this.dir, name)
    const found = await stat(path).catch(() => null)
    return found?.isFile() ? { path, size: found.size, version: found.mtimeMs } : null
  }

  private load(file: { path: string; size: number; version: number }, encoding: Encoding) {
    const key = `${file.path} ${encoding}`
    const etag = `"${file.size.toString(36)}-${file.version.toString(36)}-${encoding ?? 'plain'}"`
    const known = this.served.get(key)
    const loaded = (async () => {
      const before = await known?.catch(() => null)
      if (before?.etag === etag) return before
      return { content: await compress(await readFile(file.path), encoding), etag }
    })()
    this.served.set(key, loaded)
    return loaded
  }
}

/** The file that a path asks for, inside the folder; null for a path that nobody honest asks for. */
function fileFor(path: string): string | null {
  let decoded: string
  try {
    decoded = decodeURIComponent(path)
  } catch {
    return null
  }
  if (/[\0\\]|\/\./.test(decoded)) return null
  const name = posix.normalize(decoded).replace(/^\/+/, '')
  return extname(name) === '' ? 'index.html' : name
}

function cacheRule(name: string): string {
  if (name === 'index.html') return 'no-store'
  return HASHED_NAME.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache'
}

function bestEncoding(accepted: string | string[] = ''): Encoding {
  const names = String(accepted)
  return /\bbr\b/.test(names) ? 'br' : /\bgzip\b/.test(names) ? 'gzip' : null
}

async function compress(content: Buffer, encoding: Encoding): Promise<Buffer> {
  if (encoding === 'gzip') return promisify(gzip)(content)
  if (encoding === 'br') {
    return promisify(brotliCompress)(content, {
      params: { [constants.BROTLI_PARAM_QUALITY]: BROTLI_QUALITY },
    })
  }
  return content
}
