import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { LanguageCode } from '../../core/languages.ts'
import type { PackKind } from '../../core/manifest.ts'

interface DraftPacks {
  readonly kind: PackKind
  /** Categories with packs in the language; the others are played in English. */
  readonly there: readonly string[]
  readonly missing: readonly string[]
}

export function findPacks(code: LanguageCode): DraftPacks[] {
  return (['words', 'questions'] as const).map((kind) => {
    const there = categoriesIn(kind, code)
    const missing = categoriesIn(kind, 'en').filter((category) => !there.includes(category))
    return { kind, there, missing }
  })
}

function categoriesIn(kind: PackKind, code: LanguageCode): string[] {
  const file = `content/packs/${kind}/${code}.json`
  return existsSync(file) ? Object.keys(JSON.parse(readFileSync(file, 'utf8'))) : []
}

/**
 * Writes modules that stand in for the game's lists of languages, so that it can be played in one that
 * is still being written. The bundler takes them instead of those under the same paths.
 */
export function listDrafts(code: LanguageCode, hasTexts: boolean, packs: readonly DraftPacks[]) {
  const folder = `.look/${code}/listed`
  const write = (path: string, lines: readonly string[]) => {
    const file = join(folder, path)
    mkdirSync(dirname(file), { recursive: true })
    writeFileSync(file, `${lines.join('\n')}\n`)
  }
  const texts = hasTexts ? `'${code}': () => import('@/content/texts/${code}.json')` : ''
  write('services/language/tables.ts', [`export const textTables = { ${texts} }`])
  write('core/manifest.ts', [
    'export const manifest = {',
    ...packs.flatMap(({ kind }) => [
      `  ${kind}: {`,
      `    en: () => import('@/content/packs/${kind}/en.json'),`,
      `    '${code}': () => import('../${kind}'),`,
      '  },',
    ]),
    '}',
  ])
  for (const { kind, there } of packs) {
    const file = (of: string) => `@/content/packs/${kind}/${of}.json`
    write(`${kind}.ts`, [
      `import english from '${file('en')}'`,
      ...(there.length ? [`import written from '${file(code)}'`] : ['const written = {}']),
      'export default { ...english, ...written }',
    ])
  }
  return folder
}
