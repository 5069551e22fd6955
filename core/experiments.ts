import { type DocumentSource, experimentDocuments } from '@/platform/experimentDocuments'

export const CombinedMenu = { V1: 'v1' } as const
export type CombinedMenu = (typeof CombinedMenu)[keyof typeof CombinedMenu]

export const MysteryTwistVariant = { V1: 'v1', V2: 'v2' } as const
export type MysteryTwistVariant = (typeof MysteryTwistVariant)[keyof typeof MysteryTwistVariant]

export const PlayersTabOrder = { LocalFirst: 'local_first', OnlineFirst: 'online_first' } as const
export type PlayersTabOrder = (typeof PlayersTabOrder)[keyof typeof PlayersTabOrder]

export interface CrossPromoConfig {
  readonly enabled: boolean
  /** The promotion is offered after every so many games; 0 is never. */
  readonly everyNGames: number
  readonly apps: { readonly ios: readonly string[]; readonly android: readonly string[] }
}

export interface ExperimentConfig {
  readonly combinedMenu: CombinedMenu
  readonly mysteryTwistVariant: MysteryTwistVariant
  readonly playersTabOrder: PlayersTabOrder
  readonly crossPromo: CrossPromoConfig
}

const DEFAULT_CONFIG: ExperimentConfig = {
  combinedMenu: CombinedMenu.V1,
  mysteryTwistVariant: MysteryTwistVariant.V1,
  playersTabOrder: PlayersTabOrder.LocalFirst,
  crossPromo: { enabled: false, everyNGames: 0, apps: { ios: [], android: [] } },
}

type RawRecord = Readonly<Record<string, unknown>>

const asRecord = (value: unknown): RawRecord =>
  typeof value === 'object' && value !== null ? { ...value } : {}

const asTexts = (value: unknown): readonly string[] =>
  Array.isArray(value) ? value.filter((element) => typeof element === 'string') : []

const oneOf = <Value extends string>(
  variants: Readonly<Record<string, Value>>,
  value: unknown,
  fallback: Value,
) => Object.values(variants).find((variant) => variant === value) ?? fallback

/** The values of a document; whatever is missing or not valid has its default. */
export function getExperimentConfig(document?: RawRecord): ExperimentConfig {
  if (!document) return DEFAULT_CONFIG
  const crossPromo = asRecord(document.crossPromo)
  const apps = asRecord(crossPromo.apps)
  const everyNGames = crossPromo.resultsEveryNGames
  return {
    combinedMenu: oneOf(CombinedMenu, document.combinedMenu, DEFAULT_CONFIG.combinedMenu),
    mysteryTwistVariant: oneOf(
      MysteryTwistVariant,
      document.mystery_twist_variant,
      DEFAULT_CONFIG.mysteryTwistVariant,
    ),
    playersTabOrder: oneOf(
      PlayersTabOrder,
      document.playersTabOrder,
      DEFAULT_CONFIG.playersTabOrder,
    ),
    crossPromo: {
      enabled: crossPromo.enabled === true,
      everyNGames: typeof everyNGames === 'number' && everyNGames > 0 ? Math.floor(everyNGames) : 0,
      apps: { ios: asTexts(apps.ios), android: asTexts(apps.android) },
    },
  }
}

/** Is told the analytics property of every experiment value as soon as it is resolved. */
type ExperimentReporter = (superProperty: string, value: string) => void

export function createExperiments(source: DocumentSource) {
  let report: ExperimentReporter = () => {}

  /** One request a document, shared by all that ask; a failed one is forgotten. */
  function documentResolver(documentId: string) {
    let request: Promise<ExperimentConfig> | undefined

    async function ask() {
      try {
        return getExperimentConfig(await source.getDocument(documentId))
      } catch (failure) {
        request = undefined
        throw failure
      }
    }

    return () => {
      request ??= ask()
      return request
    }
  }

  function experiment<Field extends keyof ExperimentConfig>(
    field: Field,
    getConfig: () => Promise<ExperimentConfig>,
    reportValue: (value: ExperimentConfig[Field]) => void = () => {},
  ) {
    type Value = ExperimentConfig[Field]
    let resolved: Value | undefined
    let resolution: Promise<Value> | undefined
    const listeners = new Set<() => void>()

    async function attempt(): Promise<Value> {
      try {
        resolved = (await getConfig())[field]
      } catch {
        // Readers go on with the default, and whoever asks next tries again.
        return DEFAULT_CONFIG[field]
      } finally {
        resolution = undefined
      }
      reportValue(resolved)
      for (const listener of listeners) listener()
      return resolved
    }

    return {
      get: (): Value => resolved ?? DEFAULT_CONFIG[field],
      async resolve(): Promise<Value> {
        if (resolved !== undefined) return resolved
        resolution ??= attempt()
        return resolution
      },
      subscribe(listener: () => void): () => void {
        listeners.add(listener)
        return () => {
          listeners.delete(listener)
        }
      },
    }
  }

  const resolveMainMenuConfig = documentResolver('main_menu')
  const resolveOnboardingConfig = documentResolver('onboarding')

  return {
    setExperimentReporter(reporter: ExperimentReporter) {
      report = reporter
    },
    resolveMainMenuConfig,
    resolveOnboardingConfig,
    combinedMenu: experiment('combinedMenu', resolveMainMenuConfig, (value) =>
      report('combined_menu', value),
    ),
    mysteryTwistVariant: experiment('mysteryTwistVariant', resolveMainMenuConfig, (value) =>
      report('mystery_variant', value),
    ),
    crossPromo: experiment('crossPromo', resolveMainMenuConfig),
    playersTabOrder: experiment('playersTabOrder', resolveOnboardingConfig, (value) =>
      report('players_tab_order', value),
    ),
  }
}

const experiments = createExperiments(experimentDocuments)

export const { setExperimentReporter, resolveMainMenuConfig, resolveOnboardingConfig } = experiments

export const { resolve: resolveCombinedMenu, get: getCombinedMenu } = experiments.combinedMenu

export const {
  resolve: resolveMysteryTwistVariant,
  get: getMysteryTwistVariant,
  subscribe: subscribeMysteryTwistVariant,
} = experiments.mysteryTwistVariant

export const {
  resolve: resolveCrossPromo,
  get: getCrossPromo,
  subscribe: subscribeCrossPromo,
} = experiments.crossPromo

export const {
  resolve: resolvePlayersTabOrder,
  get: getPlayersTabOrder,
  subscribe: subscribePlayersTabOrder,
} = experiments.playersTabOrder
