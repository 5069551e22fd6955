import { afterStart, later } from '../later'
import type { OnlineSetupPanelProps } from './entry/OnlineSetupPanel'

/** The page of the players screen that leads into a room. */
export const OnlineSetupPanel = later<OnlineSetupPanelProps>(afterStart('OnlineSetupPanel'))
export const OnlineFlowController = later(afterStart('OnlineFlowController'))
export const RoomStatusOverlay = later(afterStart('RoomStatusOverlay'))
export const OnlineLayout = later(afterStart('OnlineLayout'))
export const OnlineLobbyScreen = later(afterStart('OnlineLobbyScreen'))
export const OnlineRoleRevealScreen = later(afterStart('OnlineRoleRevealScreen'))
export const OnlineGameTimerScreen = later(afterStart('OnlineGameTimerScreen'))
export const OnlineDrawingScreen = later(afterStart('OnlineDrawingScreen'))
export const OnlineVotingScreen = later(afterStart('OnlineVotingScreen'))
export const OnlineResultsScreen = later(afterStart('OnlineResultsScreen'))
