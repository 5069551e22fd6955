import { later } from '../later'
import type { OnlineSetupPanelProps } from './entry/OnlineSetupPanel'

/** The page of the players screen that leads into a room. */
export const OnlineSetupPanel = later<OnlineSetupPanelProps>(() =>
  import('../afterStart').then((rest) => rest.OnlineSetupPanel),
)
export const OnlineFlowController = later(() =>
  import('../afterStart').then((rest) => rest.OnlineFlowController),
)
export const OnlineLayout = later(() => import('../afterStart').then((rest) => rest.OnlineLayout))
export const OnlineLobbyScreen = later(() =>
  import('../afterStart').then((rest) => rest.OnlineLobbyScreen),
)
export const OnlineRoleRevealScreen = later(() =>
  import('../afterStart').then((rest) => rest.OnlineRoleRevealScreen),
)
export const OnlineGameTimerScreen = later(() =>
  import('../afterStart').then((rest) => rest.OnlineGameTimerScreen),
)
export const OnlineDrawingScreen = later(() =>
  import('../afterStart').then((rest) => rest.OnlineDrawingScreen),
)
export const OnlineVotingScreen = later(() =>
  import('../afterStart').then((rest) => rest.OnlineVotingScreen),
)
export const OnlineResultsScreen = later(() =>
  import('../afterStart').then((rest) => rest.OnlineResultsScreen),
)
