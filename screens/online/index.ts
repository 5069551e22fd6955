import { later } from '../later'

export const OnlineLobbyScreen = later(() =>
  import('./lobby/OnlineLobbyScreen').then((file) => file.OnlineLobbyScreen),
)
export const OnlineRoleRevealScreen = later(() =>
  import('./round/reveal/OnlineRoleRevealScreen').then((file) => file.OnlineRoleRevealScreen),
)
export const OnlineGameTimerScreen = later(() =>
  import('./round/discussion/OnlineGameTimerScreen').then((file) => file.OnlineGameTimerScreen),
)
export const OnlineDrawingScreen = later(() =>
  import('./round/drawing/OnlineDrawingScreen').then((file) => file.OnlineDrawingScreen),
)
export const OnlineVotingScreen = later(() =>
  import('./round/voting/OnlineVotingScreen').then((file) => file.OnlineVotingScreen),
)
export const OnlineResultsScreen = later(() =>
  import('./round/results/OnlineResultsScreen').then((file) => file.OnlineResultsScreen),
)
