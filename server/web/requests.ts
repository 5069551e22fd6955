import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Socket } from 'node:net'
import { limits } from '../limits'
import { answerSignIn, type JsonAnswer } from '../signIn/signInRequests'
import type { Tokens } from '../signIn/tokens'
import { networkAddress } from './networkAddress'
import type { OperatorConfig } from './operatorConfig'
import type { StaticFiles } from './staticFiles'

/** Where other devices of the same network find this computer. */
const ADDRESS_PATH = '/address.json'
const CONFIG_PATH = /^\/config\/(.+)\.json$/

interface Services {
  readonly files: StaticFiles
  readonly config: OperatorConfig
  readonly tokens: Tokens
}

/** Requests that wait for their answers, by connection. */
const unanswered = new WeakMap<Socket, number>()

/** Answers every plain request: the browser version, sign-in, remote flags and experiments. */
export async function answerRequest(
  request: IncomingMessage,
  response: ServerResponse,
  { files, config, tokens }: Services,
) {
  const { socket } = request
  const count = (change: number) => (unanswered.get(socket) ?? 0) + change
  if (count(1) > limits.UNANSWERED_REQUESTS) {
    socket.destroy()
    return
  }
  unanswered.set(socket, count(1))
  response.on('close', () => unanswered.set(socket, count(-1)))
  const path = (request.url ?? '/').split('?', 1)[0] ?? '/'
  switch (request.method) {
    case 'GET':
    case 'HEAD': {
      if (path === ADDRESS_PATH) {
        return sendJson(response, { status: 200, body: { host: (await networkAddress()) ?? null } })
      }
      const name = CONFIG_PATH.exec(path)?.[1]
      if (name === undefined) return files.answer(path, request, response)
      const body = config.document(name)
      return sendJson(response, body === undefined ? NOT_FOUND : { status: 200, body })
    }
    case 'POST': {
      const body = await readBody(request)
      if (body === null) return sendJson(response, TOO_LONG)
      return sendJson(response, answerSignIn(path, body, tokens) ?? NOT_FOUND)
    }
    case 'OPTIONS':
      response.writeHead(204, {
        ...ANY_ORIGIN,
        'access-control-allow-methods': 'GET, POST',
        'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
        'access-control-max-age': '86400',
      })
      response.end()
      return
    default:
      return sendJson(response, { status: 405, body: { error: 'Method not allowed' } })
  }
}

const NOT_FOUND: JsonAnswer = { status: 404, body: { error: 'Not found' } }
const TOO_LONG: JsonAnswer = { status: 413, body: { error: 'Too long' } }
/** No request carries a cookie, so pages of other origins (the dev server's) may ask as well. */
const ANY_ORIGIN = { 'access-control-allow-origin': '*' }

function sendJson(response: ServerResponse, { status, body }: JsonAnswer) {
  response.writeHead(status, {
    ...ANY_ORIGIN,
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
  })
  response.end(JSON.stringify(body))
}

async function readBody(request: IncomingMessage): Promise<string | null> {
  const parts: Buffer[] = []
  let length = 0
  for await (const part of request) {
    length += part.length
    if (length > limits.REQUEST_BODY_BYTES) return null
    parts.push(part)
  }
  return Buffer.concat(parts).toString()
}
