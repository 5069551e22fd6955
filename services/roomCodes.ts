import { randomBytes } from '@/platform/randomIds'

/** Without the letters and digits that are mistaken for each other when read out: I, O, 0, 1. */
export const CODE_ALPHABET = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'
export const ROOM_CODE_LENGTH = 4

/** 256 is a multiple of the alphabet's length, so every symbol is equally likely. */
export function generateRoomCode(): string {
  const symbols = Array.from(randomBytes(ROOM_CODE_LENGTH), (byte) =>
    CODE_ALPHABET.charAt(byte % CODE_ALPHABET.length),
  )
  return symbols.join('')
}

export function isValidRoomCode(text: string): boolean {
  return text.length === ROOM_CODE_LENGTH && normalizeRoomCodeInput(text) === text
}

/** What a player typed, pasted or read out, without everything that can't be part of a code. */
export function normalizeRoomCodeInput(text: string): string {
  return Array.from(text.toUpperCase())
    .filter((symbol) => CODE_ALPHABET.includes(symbol))
    .join('')
}

export function parseRoomCode(text?: string | null): string | null {
  const code = normalizeRoomCodeInput(text ?? '')
  return isValidRoomCode(code) ? code : null
}

/** The code of an invite link, also of one that is wrapped in another link. */
export function roomCodeFromUrl(text: string): string | null {
  return parseRoomCode(codeParameter(text))
}

function codeParameter(text: string): string | null {
  let query: URLSearchParams
  try {
    query = new URL(text).searchParams
  } catch {
    return null
  }
  const code = query.get('code')
  if (code) return code
  const wrapped = query.get('adj_deep_link') ?? query.get('deep_link')
  return wrapped ? codeParameter(wrapped) : null
}
