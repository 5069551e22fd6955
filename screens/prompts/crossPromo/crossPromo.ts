import type { ImageSourcePropType } from 'react-native'
import { getCrossPromo } from '@/core/experiments'
import type { ColorToken } from '@/core/palette'
import { settings } from '@/platform/settings'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { openUrl } from '@/services/links'

/** Another game of the maker. */
export interface CrossPromoApp {
  readonly id: keyof typeof settings.siblingLinks
  readonly name: string
  readonly icon: ImageSourcePropType
  readonly gradient: readonly [inner: ColorToken, outer: ColorToken]
  /** Color of the shadow that the name casts. */
  readonly shadow: ColorToken
  /** Where it is had; empty until it can be. */
  readonly link: string
  readonly platforms: readonly ('ios' | 'android')[]
}

export const CROSS_PROMO_APPS: Readonly<Record<string, CrossPromoApp>> = {
  riddova: {
    id: 'riddova',
    name: 'Riddova',
    icon: require('@/assets/images/cross-promo/riddova.png'),
    gradient: ['sky340', 'blue450'],
    shadow: 'blue700',
    link: settings.siblingLinks.riddova,
    platforms: ['ios', 'android'],
  },
  musola: {
    id: 'musola',
    name: 'Musola',
    icon: require('@/assets/images/cross-promo/musola.png'),
    gradient: ['purple250', 'purple800'],
    shadow: 'indigo700',
    link: settings.siblingLinks.musola,
    platforms: ['ios', 'android'],
  },
  jibbero: {
    id: 'jibbero',
    name: 'Jibbero',
    icon: require('@/assets/images/cross-promo/jibbero.png'),
    gradient: ['purple150', 'purple780'],
    shadow: 'purple720',
    link: settings.siblingLinks.jibbero,
    platforms: ['ios'],
  },
  candrel: {
    id: 'candrel',
    name: 'Candrel',
    icon: require('@/assets/images/cross-promo/candrel.png'),
    gradient: ['amber440', 'orange580'],
    shadow: 'orange640',
    link: settings.siblingLinks.candrel,
    platforms: ['ios'],
  },
}

/** The games to offer now, in the order that the remote list gives. */
export function getCrossPromoApps(): readonly CrossPromoApp[] {
  const { enabled, apps } = getCrossPromo()
  if (!enabled) return []
  return apps.android.flatMap((id) => {
    // The ids come from outside: "constructor" is a key of every object, but no game.
    const app = Object.hasOwn(CROSS_PROMO_APPS, id) ? CROSS_PROMO_APPS[id] : undefined
    return app?.link && app.platforms.includes('android') ? [app] : []
  })
}

/** Whether the results of the game just counted are followed by an offer. */
export function shouldShowCrossPromoSheet(gameCount: number): boolean {
  const { everyNGames } = getCrossPromo()
  return everyNGames > 0 && gameCount % everyNGames === 0 && getCrossPromoApps().length > 0
}

/** `position` counts the shown cards from 1. */
export function openCrossPromoApp(
  { id, link }: CrossPromoApp,
  source: 'settings' | 'results',
  position: number,
) {
  mixpanelService.logEvent('cross_promo_tapped', { app: id, source, position })
  void openUrl(link)
}
