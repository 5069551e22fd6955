import { readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { isMap } from '../json'

const SEASONS: Readonly<Record<string, boolean>> = JSON.parse(
  readFileSync(join(__dirname, '../../core/seasons.json'), 'utf8'),
)

const DEFAULTS = {
  flags: {
    isOnlineModeEnabled: true,
    ...SEASONS,
    segment: '',
    updateRecommendedVersion: '',
    updateRequiredVersion: '',
    analyticsSamplingRate: 0,
  },
  experiments: {
    main_menu: {
      combinedMenu: 'v1',
      mystery_twist_variant: 'v1',
      crossPromo: { enabled: false, resultsEveryNGames: 0, apps: { ios: [], android: [] } },
    },
    onboarding: { playersTabOrder: 'local_first' },
  },
}

interface Documents {
  readonly flags: Record<string, unknown>
  readonly experiments: Record<string, unknown>
}

/** Flags and experiments that the operator edits in `config.json` while the server runs. */
export class OperatorConfig {
  private readonly path: string
  private documents: Documents = DEFAULTS
  private version: string | null = null

  constructor(
    dataDir: string,
    private readonly log: (message: string) => void,
  ) {
    this.path = join(dataDir, 'config.json')
    if (this.savedVersion() === null) {
      writeFileSync(this.path, `${JSON.stringify(DEFAULTS, null, 2)}\n`)
    }
    this.refresh()
  }

  /** The document behind `/config/<name>.json`, or undefined. */
  document(name: string): unknown {
    this.refresh()
    if (name === 'flags') return this.documents.flags
    const [folder, experiment = ''] = name.split('/')
    const { experiments } = this.documents
    return folder === 'experiments' && Object.hasOwn(experiments, experiment)
      ? experiments[experiment]
      : undefined
  }

  private refresh() {
    const version = this.savedVersion()
    if (version === null || version === this.version) return
    this.version = version
    try {
      // Some editors begin a file with a mark that belongs to no JSON.
      const file: unknown = JSON.parse(readFileSync(this.path, 'utf8').replace(/^\uFEFF/, ''))
      this.documents = parse(file)
      for (const fault of namesWithoutEffect(file)) this.log(`${this.path}: ${fault}`)
    } catch (error) {
      const reason = error instanceof Error ? error.message : String(error)
      this.log(`${this.path} is not usable, the last good values stay: ${reason}`)
    }
  }

  /** Null without a file, and for an empty one: it is just being saved, or the disk was full. */
  private savedVersion(): string | null {
    const file = statSync(this.path, { throwIfNoEntry: false })
    return file && file.size > 0 ? `${file.mtimeMs} ${file.size}` : null
  }
}

/** Every name in a document, after those that it stands in: "flags/segment". */
function namesIn(document: unknown, place = ''): string[] {
  if (!isMap(document) || Array.isArray(document)) return []
  return Object.entries(document).flatMap(([name, value]) => [
    place + name,
    ...namesIn(value, `${place}${name}/`),
  ])
}

/** One line for each name that is misspelt or in the wrong place. */
function namesWithoutEffect(file: unknown): string[] {
  const known = namesIn(DEFAULTS)
  return namesIn(file)
    .filter((name) => !known.includes(name))
    .map((name) => {
      const meant = known.find((other) => other.split('/').pop() === name.split('/').pop())
      return `${name} has no effect${meant ? `, it must be ${meant}` : ''}`
    })
}

/** A flag that the file leaves out has its default; one of the wrong type makes the edit unusable. */
function parse(file: unknown): Documents {
  if (!isMap(file) || Array.isArray(file))
    throw new Error('it must be a map with "flags" and "experiments"')
  const { flags = {}, experiments = {} } = file
  if (!isMap(flags)) throw new Error('"flags" must be a map')
  if (!isMap(experiments)) throw new Error('"experiments" must be a map')
  for (const [name, fallback] of Object.entries(DEFAULTS.flags)) {
    const value = Object.hasOwn(flags, name) ? flags[name] : fallback
    if (typeof value !== typeof fallback) {
      throw new Error(`"${name}" must be a ${typeof fallback}`)
    }
  }
  for (const [name, document] of Object.entries(experiments)) {
    if (!isMap(document)) throw new Error(`the experiment "${name}" must be a map`)
  }
  return {
    flags: { ...DEFAULTS.flags, ...flags },
    experiments: { ...DEFAULTS.experiments, ...experiments },
  }
}
