import { existsSync, readFileSync } from 'node:fs'

/** The interface texts of a language; English ones stand in for those that are missing. */
export interface Texts {
  /** The file, if there is one. */
  readonly file: string | undefined
  readonly missing: readonly string[]
  /** A text as a screen shows it. */
  say(key: string, values?: Readonly<Record<string, string>>): string
  /** The key of a text that was read on a screen, whole or in part. */
  keyOf(shown: string): string | undefined
}

/** Names that only the English of some regions needs. */
const REGIONAL_NAME = /^categories\.\w+\.name_/
const PLURAL = /_(zero|one|two|few|many|other)$/
const VALUE = /\{\{(\w+)\}\}/

export function readTexts(code: string): Texts {
  const english = flatten(JSON.parse(readFileSync('content/texts/en.json', 'utf8')))
  const file = `content/texts/${code}.json`
  const isThere = existsSync(file)
  const own = isThere ? flatten(JSON.parse(readFileSync(file, 'utf8'))) : new Map<string, string>()
  const ownBases = new Set([...own.keys()].map((key) => key.replace(PLURAL, '')))
  const all = new Map([...english, ...own])
  return {
    file: isThere ? file : undefined,
    missing: [...english.keys()].filter(
      (key) => !own.has(key) && !REGIONAL_NAME.test(key) && !ownBases.has(key.replace(PLURAL, '')),
    ),
    say(key, values = {}) {
      const text = all.get(key)
      if (text === undefined) throw new Error(`There is no text "${key}"`)
      return text.replace(/<\/?hl>/g, '').replace(/\{\{(\w+)\}\}/g, (_, name) => values[name] ?? '')
    },
    keyOf(shown) {
      const wanted = plain(shown)
      for (const [key, text] of all) {
        const parts = text.split(/<\/?hl>|\n/).map(plain)
        if (plain(text) === wanted || parts.includes(wanted)) return key
      }
      return [...all].find(([, text]) => VALUE.test(text) && fits(text, wanted))?.[0]
    },
  }
}

const plain = (text: string) =>
  text
    .replace(/<\/?hl>/g, '')
    .replace(/\s+/g, ' ')
    .trim()

/** Whether a text with its values filled in could read like this. */
function fits(text: string, shown: string) {
  const parts = plain(text)
    .split(/\{\{\w+\}\}/)
    .map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
  return parts.some((part) => part.trim()) && new RegExp(`^${parts.join('.+')}$`).test(shown)
}

function flatten(table: object, path = ''): Map<string, string> {
  return new Map(
    Object.entries(table).flatMap(([name, value]: [string, unknown]): [string, string][] =>
      typeof value === 'object' && value
        ? [...flatten(value, `${path}${name}.`)]
        : [[path + name, String(value)]],
    ),
  )
}
