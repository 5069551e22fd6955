import { getAvailableCategories } from '@/core/categories'
import { pickWord } from '@/core/contentPicker'
import { store } from '@/core/store'
import { onAppStateChange } from '@/platform/appState'
import { appVersion } from '@/platform/appVersion'
import { auth, database } from '@/platform/database'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { systemClock } from './connection/Clock'
import { RoomService } from './RoomService'

/** The online game of this device. */
export const roomService = new RoomService({
  store,
  database,
  auth,
  clock: systemClock,
  random: Math.random,
  analytics: mixpanelService,
  content: { pickWord, getAvailableCategories },
  appVersion,
  onAppStateChange,
})

export const { nowServer, ensureSignedIn, logOnlineError } = roomService

export type { EnterResult } from './connection/Entrance'
