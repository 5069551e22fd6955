import { later } from '../later'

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
