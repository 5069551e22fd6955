import { type ComponentType, createElement, type ReactNode } from 'react'
import type { GameMode } from '@/core/modes'
import { CrossPromoSheet, HowToPlayModal } from '../../engagement'
import {
  getCrossPromoApps,
  shouldShowCrossPromoSheet,
} from '../../engagement/crossPromo/crossPromo'

/** What other folders of screens lend to the round. A control without its sheet isn't shown. */
export interface Neighbours {
  readonly HowToPlayModal?: ComponentType<{
    visible: boolean
    onClose: () => void
    mode: GameMode
    eventProps?: Readonly<Record<string, string | boolean>>
  }>
  readonly crossPromo?: {
    readonly shouldShowCrossPromoSheet: (finishedGames: number) => boolean
    /** The sheet with the apps that are promoted now. */
    readonly renderSheet: (onClose: () => void) => ReactNode
  }
}

export const neighbours: Neighbours = {
  HowToPlayModal,
  crossPromo: {
    shouldShowCrossPromoSheet,
    renderSheet: (onClose) =>
      createElement(CrossPromoSheet, { apps: getCrossPromoApps(), onClose }),
  },
}
