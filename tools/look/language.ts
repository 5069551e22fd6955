import type { BrowserContextOptions } from 'playwright-core'
import { type LanguageCode, SUPPORTED_LANGUAGES } from '../../core/languages.ts'
import { manifest } from '../../core/manifest.ts'
import seasons from '../../core/seasons.json'
import { type Game, LAPTOP, PHONE, startGame, TABLET } from '../../e2e/support/game.ts'
import { textTables } from '../../services/language/tables.ts'
import { buildWeb } from '../lib/web-build.ts'
import { Camera, Film } from './Camera.ts'
import { findPacks, listDrafts } from './drafts.ts'
import { walkLocalRound, walkMenu, walkStart } from './localScreens.ts'
import { walkOnlineRound, walkRoom } from './onlineScreens.ts'
import { readTexts, type Texts } from './texts.ts'
import type { Visit } from './visit.ts'

const SIZES = {
  phone: PHONE,
  /** One of the narrow phones that many have, whose browser keeps its bars. */
  low: { width: 360, height: 553 },
  small: { width: 320, height: 568 },
  tablet: TABLET,
  sideways: { width: 1180, height: 820 },
  laptop: LAPTOP,
}

/** Every category, whatever the season. */
const EVERYTHING = {
  flags: Object.fromEntries(Object.keys(seasons).map((season) => [season, true])),
}

/** For phones whose owners want larger letters: the game as the app shows it to them. */
const LETTERS = /^letters=([\d.]+)$/
const LARGE_LETTERS = { standIns: 'tools/look/letters', webDir: 'dist/look-letters' }

/** A walk waits for what it presses, but not for what never comes. */
const PATIENCE_MS = 20_000

const PARTS: Readonly<Record<string, (visit: Visit) => Promise<void>>> = {
  start: walkStart,
  menu: walkMenu,
  classic: (visit) => walkLocalRound(visit, 'classic'),
  drawing: (visit) => walkLocalRound(visit, 'drawing'),
  questions: (visit) => walkLocalRound(visit, 'questions'),
  room: walkRoom,
  'online-classic': (visit) => walkOnlineRound(visit, 'classic'),
  'online-drawing': (visit) => walkOnlineRound(visit, 'drawing'),
}

/** Walks every screen in a language and prints what is wrong with its texts. */
export function lookAtLanguage(language: LanguageCode, choices: readonly string[]) {
  const texts = readTexts(language)
  return look([[language, texts]], choices, () => buildInLanguage(language, texts))
}

/**
 * Walks every screen once and shows each in several languages, with the words and questions of the
 * first. Much faster than one by one, but a room online doesn't wait for more than a few.
 */
export function lookAtLanguages(
  languages: readonly [LanguageCode, ...LanguageCode[]],
  choices: readonly string[],
) {
  const [first, ...others] = languages.map((code): Spoken => [code, readTexts(code)])
  return first && look([first, ...others], choices, buildWeb)
}

export const listedLanguages = () =>
  SUPPORTED_LANGUAGES.map(({ code }) => code).filter((code) => code in textTables)

type Spoken = readonly [LanguageCode, Texts]

async function look(
  spoken: readonly [Spoken, ...Spoken[]],
  choices: readonly string[],
  build: () => string,
) {
  const words = choices.flatMap((choice) => choice.split(','))
  const chosen = words.filter((word) => !LETTERS.test(word))
  const letters = words.map((word) => LETTERS.exec(word)?.[1]).find(Boolean)
  const sizes = chosenOf(SIZES, chosen)
  const parts = chosenOf(PARTS, chosen)
  const unknown = chosen.filter((name) => !(name in SIZES) && !(name in PARTS))
  if (unknown.length) {
    console.error(
      `${unknown.join(', ')}: there is only ${Object.keys({ ...SIZES, ...PARTS }).join(', ')}`,
    )
    process.exitCode = 1
    return
  }

  const [[language, texts], ...others] = spoken
  const game = await startGame({
    webDir: letters ? buildWeb(LARGE_LETTERS) : build(),
    config: EVERYTHING,
  })
  const faults: string[] = []
  await Promise.all(
    sizes.map(async ([size, viewport]) => {
      const folder = letters ? `${size}-letters-${letters}` : size
      const film = ([code, itsTexts]: Spoken) => new Film(`.look/${code}/${folder}`, code, itsTexts)
      const camera = new Camera([film(spoken[0]), ...others.map(film)])
      const phone = phonesOf(
        game,
        { viewport, locale: language },
        {
          // Without a chosen language the game follows the browser's, which may change.
          ...(!others.length && { '@imposter_language': language }),
          ...(letters && { letters }),
        },
      )
      for (const [name, walk] of parts) {
        await camera.part(name, () => walk({ camera, texts, language, phone }))
      }
      for (const { language: code, faults: found } of camera.films) {
        faults.push(
          `\n${code} ${size}, ${viewport.width} × ${viewport.height}: ${found.length || 'nothing'} to mend`,
          ...found.map((fault) => `  ${fault}`),
        )
      }
      faults.push(...camera.faults)
    }),
  )
  await game.stop()
  console.log(faults.join('\n'))
  const place = others.length ? '.look/, in a folder for each language' : `.look/${language}/`
  console.log(`\nThe pictures are in ${place}: look at them too.`)
}

/** All of them, unless some were chosen by name. */
function chosenOf<Value>(all: Readonly<Record<string, Value>>, chosen: readonly string[]) {
  const some = Object.entries(all).filter(([name]) => chosen.includes(name))
  return some.length ? some : Object.entries(all)
}

/** Says what the language still lacks, and builds the game with all that is there. */
function buildInLanguage(language: LanguageCode, texts: Texts) {
  const packs = findPacks(language)
  if (!texts.file) console.log(`No content/texts/${language}.json: all texts are English.`)
  else if (texts.missing.length) console.log(`English for now: ${texts.missing.join(', ')}`)
  for (const { kind, there, missing } of packs) {
    const what = there.length ? missing.join(', ') : 'all'
    if (missing.length) console.log(`English ${kind} for now: ${what}`)
  }
  const isListed =
    language === 'en' ||
    [textTables, manifest.words, manifest.questions].every((list) => language in list)
  if (isListed) return buildWeb()
  const standIns = listDrafts(language, texts.file !== undefined, packs)
  return buildWeb({ standIns, webDir: `dist/look-${language}` })
}

function phonesOf(
  game: Game,
  options: BrowserContextOptions,
  known: Readonly<Record<string, string>>,
) {
  return async (stored: Readonly<Record<string, string>> = {}, route = '/') => {
    const localStorage = Object.entries({ ...known, ...stored }).map(([name, value]) => ({
      name,
      value,
    }))
    const page = await game.phone(route, {
      ...options,
      storageState: { cookies: [], origins: [{ origin: game.url, localStorage }] },
    })
    page.setDefaultTimeout(PATIENCE_MS)
    return page
  }
}
