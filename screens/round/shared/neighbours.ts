import type { ComponentType, ReactNode } from 'react'
import type { GameMode } from '@/core/modes'

/** What other folders of screens lend to the round. A control without its sheet isn't shown. */
export interface Neighbours {
  readonly HowToPlayModal?: ComponentType<{
    visible: boolean
    onClose: () => void
    mode: GameMode
    eventProps?: Readonly<Record<string, unknown>>
  }>
  readonly crossPromo?: {
    readonly shouldShowCrossPromoSheet: (finishedGames: number) => boolean
    /** The sheet with the apps that are promoted now. */
    readonly renderSheet: (onClose: () => void) => ReactNode
  }
}

export const neighbours: Neighbours = {}
