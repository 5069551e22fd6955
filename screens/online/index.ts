import { placeholder } from '../Placeholder'

export const OnlineLobbyScreen = placeholder('OnlineLobbyScreen')
export const OnlineRoleRevealScreen = placeholder('OnlineRoleRevealScreen')
export const OnlineGameTimerScreen = placeholder('OnlineGameTimerScreen')
export const OnlineDrawingScreen = placeholder('OnlineDrawingScreen')
export const OnlineVotingScreen = placeholder('OnlineVotingScreen')
export const OnlineResultsScreen = placeholder('OnlineResultsScreen')
