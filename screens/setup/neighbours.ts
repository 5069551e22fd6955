import type { ComponentType } from 'react'
import type { OnlineGameMode } from '@/core/modes'
import type { RoomSettings } from '@/core/room/records'
import { OnlineSetupPanel } from '../online/entry/OnlineSetupPanel'
import { roomSetup } from '../online/roomSetup'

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

/** What online play lends to the setup screens. */
export interface Neighbours {
  readonly OnlineSetupPanel?: ComponentType<{
    active: boolean
    joinCode?: string
    joinAt?: string
  }>
  readonly room?: RoomSetup
}

export const neighbours: Neighbours = {
  OnlineSetupPanel,
  room: roomSetup,
}
