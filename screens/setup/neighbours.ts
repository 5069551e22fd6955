import type { ComponentType } from 'react'
import type { GameMode, OnlineGameMode } from '@/core/modes'
import type { RoomSettings } from '@/core/room/records'
import {
  HowToPlayModal,
  RateUsModal,
  SettingsModal,
  TutorialModal,
  UpdateAppModal,
} from '../engagement'
import { getUpdatePrompt, type UpdatePrompt } from '../engagement/update/updatePrompt'
import { OnlineSetupPanel } from '../online/entry/OnlineSetupPanel'
import { roomSetup } from '../online/roomSetup'

interface Sheet {
  visible: boolean
  onClose: () => void
}

/** What the host's game setup needs of his online room. */
export interface RoomSetup {
  readonly continueOnlineGameSetup: (flow: 'start', mode?: OnlineGameMode) => void
  readonly useReturnToLobbyBelowMinimum: (isOnline: boolean) => void
  readonly useRoomAction: () => {
    readonly run: (
      name: string,
      operation: () => Promise<void>,
    ) => Promise<'skipped' | 'done' | 'failed'>
    readonly pending: boolean
  }
  readonly startGame: (settings: RoomSettings) => Promise<void>
  readonly waitForRoundStart: () => Promise<void>
  readonly finishOnlineGameSetup: () => void
}

/** What other folders of screens lend to the setup screens. A control without its sheet isn't shown. */
export interface Neighbours {
  readonly OnlineSetupPanel?: ComponentType<{
    active: boolean
    joinCode?: string
    joinAt?: string
  }>
  readonly room?: RoomSetup
  readonly SettingsModal?: ComponentType<Sheet>
  readonly update?: {
    readonly getUpdatePrompt: () => Promise<UpdatePrompt | null>
    readonly UpdateAppModal: ComponentType<{ prompt: UpdatePrompt; onDismiss: () => void }>
  }
  readonly TutorialModal?: ComponentType<Sheet & { source: 'first_time' | 'categories_info_icon' }>
  readonly RateUsModal?: ComponentType<Sheet & { source: 'post_game' }>
  readonly HowToPlayModal?: ComponentType<Sheet & { mode: GameMode }>
}

export const neighbours: Neighbours = {
  OnlineSetupPanel,
  room: roomSetup,
  SettingsModal,
  update: { getUpdatePrompt, UpdateAppModal },
  TutorialModal,
  RateUsModal,
  HowToPlayModal,
}
