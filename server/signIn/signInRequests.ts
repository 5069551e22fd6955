import { isMap } from '../json'
import { TOKEN_LIFETIME_S, type Tokens } from './tokens'

export interface JsonAnswer {
  readonly status: number
  readonly body: unknown
}

/** Answers the client's requests for an anonymous account; null when `path` is none of them. */
export function answerSignIn(path: string, body: string, tokens: Tokens): JsonAnswer | null {
  if (path.endsWith('/accounts:signUp')) return signUp(tokens)
  if (path.endsWith('/accounts:lookup')) return lookUp(body, tokens)
  if (path.endsWith('/v1/token')) return refresh(body, tokens)
  return null
}

function signUp(tokens: Tokens): JsonAnswer {
  const localId = tokens.newUserId()
  return {
    status: 200,
    body: {
      localId,
      idToken: tokens.idToken(localId),
      refreshToken: tokens.refreshToken(localId),
      expiresIn: String(TOKEN_LIFETIME_S),
    },
  }
}

function lookUp(body: string, tokens: Tokens): JsonAnswer {
  const localId = tokens.verify(textField(body, 'idToken'), 'id')
  return localId ? { status: 200, body: { users: [{ localId }] } } : SIGN_IN_AGAIN
}

function refresh(body: string, tokens: Tokens): JsonAnswer {
  const refreshToken = new URLSearchParams(body).get('refresh_token') ?? ''
  const uid = tokens.verify(refreshToken, 'refresh')
  if (!uid) return SIGN_IN_AGAIN
  const idToken = tokens.idToken(uid)
  return {
    status: 200,
    body: {
      id_token: idToken,
      access_token: idToken,
      refresh_token: refreshToken,
      expires_in: String(TOKEN_LIFETIME_S),
      token_type: 'Bearer',
      user_id: uid,
    },
  }
}

/** On this word the client forgets the account that no longer exists. */
const SIGN_IN_AGAIN: JsonAnswer = {
  status: 400,
  body: { error: { code: 400, message: 'TOKEN_EXPIRED' } },
}

function textField(body: string, field: string): string {
  try {
    const value: unknown = JSON.parse(body)
    const text = isMap(value) ? value[field] : undefined
    return typeof text === 'string' ? text : ''
  } catch {
    return ''
  }
}
