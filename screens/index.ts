import { afterStart, later } from './later'

// The screens of local play and of the first steps, under the names that the routes use. Those that
// a game begins with are imported; all others come through `later`, so that a browser starts fast.
export {
  Onboarding1Screen,
  Onboarding2Screen,
  Onboarding3Screen,
} from './onboarding/OnboardingScreens'
export { AddPlayersScreen } from './setup/players/AddPlayersScreen'
export const CategorySelectionScreen = later(afterStart('CategorySelectionScreen'))
export const GameConfigurationScreen = later(afterStart('GameConfigurationScreen'))
export const RoleRevealScreen = later(afterStart('RoleRevealScreen'))
export const GameTimerScreen = later(afterStart('GameTimerScreen'))
export const QuestionsDiscussionScreen = later(afterStart('QuestionsDiscussionScreen'))
export const DrawingScreen = later(afterStart('DrawingScreen'))
export const DrawingTutorialScreen = later(afterStart('DrawingTutorialScreen'))
export const VotingScreen = later(afterStart('VotingScreen'))
export const ResultsScreen = later(afterStart('ResultsScreen'))
export const RevealIntroScreen = later(afterStart('RevealIntroScreen'))
