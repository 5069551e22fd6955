import { type RemoteConfigClient, remoteConfigClient } from '@/platform/remoteConfigClient'
import seasons from './seasons.json'
import { toErrorMessage } from './utilities'

const MIN_FETCH_INTERVAL_MS = 60 * 60_000

/** The game server offers the same seasons in its `config.json`. */
const FLAG_DEFAULTS = { ...seasons, isOnlineModeEnabled: false }

const TEXT_DEFAULTS = {
  segment: '',
  updateRecommendedVersion: '',
  updateRequiredVersion: '',
}

/** What the app assumes until the remote configuration says otherwise. */
const REMOTE_CONFIG_DEFAULTS = {
  ...FLAG_DEFAULTS,
  ...TEXT_DEFAULTS,
  /** Percentage of installations; analytics reads it from the client itself. */
  analyticsSamplingRate: 0,
}

type Flag = keyof typeof FLAG_DEFAULTS
type Text = keyof typeof TEXT_DEFAULTS
const FLAGS = Object.keys(FLAG_DEFAULTS) as Flag[]
const TEXTS = Object.keys(TEXT_DEFAULTS) as Text[]

/** For each flag a function of the same name, such as `isPrideEnabled()`, that tells whether it is on. */
type FlagGetters = { readonly [flag in Flag]: () => boolean }

export interface RemoteConfigResult {
  readonly status: string
  /** Milliseconds since the epoch. */
  readonly lastFetchTime: number
  /** Only when the fetch failed. */
  readonly error?: string
}

export function createRemoteConfig(client: RemoteConfigClient) {
  const flags: Record<Flag, boolean> = { ...FLAG_DEFAULTS }
  const texts: Record<Text, string> = { ...TEXT_DEFAULTS }

  const getters = Object.fromEntries(FLAGS.map((key) => [key, () => flags[key]])) as FlagGetters

  const listeners = new Set<() => void>()

  function updateCache() {
    for (const key of FLAGS) flags[key] = client.getBoolean(key)
    for (const key of TEXTS) texts[key] = client.getString(key)
    for (const listener of listeners) listener()
  }

  return {
    /** Fetches once; without an answer in time every getter keeps its default. */
    async initializeRemoteConfig(answerLimitMs?: number): Promise<RemoteConfigResult> {
      const lastFetch = () => ({
        status: client.lastFetchStatus,
        lastFetchTime: client.lastFetchTime,
      })
      try {
        client.setDefaults(REMOTE_CONFIG_DEFAULTS)
        client.setMinimumFetchInterval(MIN_FETCH_INTERVAL_MS)
        if (answerLimitMs) client.setAnswerLimit(answerLimitMs)
        await client.fetchAndActivate()
        updateCache()
        return lastFetch()
      } catch (failure) {
        return { ...lastFetch(), error: toErrorMessage(failure) }
      }
    },

    /** Follows new values until the returned function is called. */
    subscribeRemoteConfigUpdates(
      onUpdate: () => void,
      onError: (message: string) => void,
    ): () => void {
      return client.onUpdated({
        next: async () => {
          try {
            if (!(await client.activate())) return
          } catch {
            // The values that were active stay so.
            return
          }
          updateCache()
          onUpdate()
        },
        error: (failure) => onError(toErrorMessage(failure)),
      })
    },

    /**
     * For screens that show a flag: calls `listener` at every change, until the returned function is
     * called.
     */
    subscribeFlags(listener: () => void): () => void {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },

    ...getters,
    getSegment: () => texts.segment,
    getUpdateRecommendedVersion: () => texts.updateRecommendedVersion,
    getUpdateRequiredVersion: () => texts.updateRequiredVersion,
  }
}

export const {
  initializeRemoteConfig,
  subscribeRemoteConfigUpdates,
  subscribeFlags,
  isRamadanEnabled,
  isPrideEnabled,
  isIndependenceDayEnabled,
  isThanksgivingEnabled,
  isForFriendsEnabled,
  isOnlineModeEnabled,
  getSegment,
  getUpdateRecommendedVersion,
  getUpdateRequiredVersion,
} = createRemoteConfig(remoteConfigClient)
