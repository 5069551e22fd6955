import { later } from './later'
import { placeholder } from './Placeholder'

// The screens of local play and of the first steps, under the names that the routes use. Those that
// a game begins with are imported; all others come through `later`, so that a browser starts fast.
export { AddPlayersScreen } from './setup/players/AddPlayersScreen'
export const CategorySelectionScreen = later(() =>
  import('./setup/menu/CategorySelectionScreen').then((file) => file.CategorySelectionScreen),
)
export const GameConfigurationScreen = later(() =>
  import('./setup/config/GameConfigurationScreen').then((file) => file.GameConfigurationScreen),
)
export const RoleRevealScreen = placeholder('RoleRevealScreen')
export const GameTimerScreen = placeholder('GameTimerScreen')
export const QuestionsDiscussionScreen = placeholder('QuestionsDiscussionScreen')
export const DrawingScreen = placeholder('DrawingScreen')
export const DrawingTutorialScreen = placeholder('DrawingTutorialScreen')
export const VotingScreen = placeholder('VotingScreen')
export const ResultsScreen = placeholder('ResultsScreen')
export const RevealIntroScreen = placeholder('RevealIntroScreen')
export const Onboarding1Screen = placeholder('Onboarding1Screen')
export const Onboarding2Screen = placeholder('Onboarding2Screen')
export const Onboarding3Screen = placeholder('Onboarding3Screen')
