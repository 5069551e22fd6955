import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto'
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

export const TOKEN_LIFETIME_S = 3600
const SECRET_BYTES = 32
const USER_ID_BYTES = 21

type Purpose = 'id' | 'refresh'

/** Makes and checks the signed tokens by which a phone keeps its anonymous user id. */
export class Tokens {
  constructor(
    private readonly secret: Buffer,
    private readonly clock: () => number,
  ) {}

  newUserId = () => randomBytes(USER_ID_BYTES).toString('base64url')

  idToken(uid: string): string {
    const issuedAt = Math.floor(this.clock() / 1000)
    return this.sign({
      purpose: 'id',
      sub: uid,
      user_id: uid,
      iat: issuedAt,
      exp: issuedAt + TOKEN_LIFETIME_S,
      firebase: { sign_in_provider: 'anonymous', identities: {} },
    })
  }

  refreshToken = (uid: string) => this.sign({ purpose: 'refresh', sub: uid })

  /** The user id that the token proves, or null. */
  verify(token: string, purpose: Purpose): string | null {
    const [header, payload, signature, ...more] = token.split('.')
    if (!header || !payload || !signature || more.length > 0) return null
    const expected = this.signature(`${header}.${payload}`)
    const given = Buffer.from(signature, 'base64url')
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null
    // Signed by this server, so it holds what `sign` was given.
    const claims: { purpose: Purpose; sub: string; exp?: number } = JSON.parse(
      Buffer.from(payload, 'base64url').toString(),
    )
    const isExpired = claims.exp !== undefined && claims.exp * 1000 < this.clock()
    return claims.purpose === purpose && !isExpired ? claims.sub : null
  }

  /** Always the same for one text, and only the server can tell which. */
  readonly pseudonym = (text: string) =>
    this.signature(`name of ${text}`).toString('base64url', 0, 12)

  private sign(claims: object): string {
    const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`
    return `${content}.${this.signature(content).toString('base64url')}`
  }

  private signature = (content: string) =>
    createHmac('sha256', this.secret).update(content).digest()
}

/** The server's secret, made at the first start: as long as it stays, players keep their ids. */
export function readSecret(dataDir: string): Buffer {
  const path = join(dataDir, 'token.secret')
  if (!existsSync(path)) {
    writeFileSync(`${path}.new`, randomBytes(SECRET_BYTES).toString('hex'), { mode: 0o600 })
    renameSync(`${path}.new`, path)
  }
  const secret = Buffer.from(readFileSync(path, 'utf8').trim(), 'hex')
  if (secret.length < SECRET_BYTES)
    throw new Error(`${path} is damaged; delete it to make a new one`)
  return secret
}
