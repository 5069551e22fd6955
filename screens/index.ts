import { later } from './later'

// The screens of local play and of the first steps, under the names that the routes use. Those that
// a game begins with are imported; all others come through `later`, so that a browser starts fast.
export {
  Onboarding1Screen,
  Onboarding2Screen,
  Onboarding3Screen,
} from './engagement/onboarding/OnboardingScreens'
export { AddPlayersScreen } from './setup/players/AddPlayersScreen'
export const CategorySelectionScreen = later(() =>
  import('./setup/menu/CategorySelectionScreen').then((file) => file.CategorySelectionScreen),
)
export const GameConfigurationScreen = later(() =>
  import('./setup/config/GameConfigurationScreen').then((file) => file.GameConfigurationScreen),
)
export const RoleRevealScreen = later(() =>
  import('./round/reveal/RoleRevealScreen').then((file) => file.RoleRevealScreen),
)
export const GameTimerScreen = later(() =>
  import('./round/discussion/GameTimerScreen').then((file) => file.GameTimerScreen),
)
export const QuestionsDiscussionScreen = later(() =>
  import('./round/discussion/QuestionsDiscussionScreen').then(
    (file) => file.QuestionsDiscussionScreen,
  ),
)
export const DrawingScreen = later(() =>
  import('./round/drawing/DrawingScreen').then((file) => file.DrawingScreen),
)
export const DrawingTutorialScreen = later(() =>
  import('./round/drawing/DrawingTutorialScreen').then((file) => file.DrawingTutorialScreen),
)
export const VotingScreen = later(() =>
  import('./round/voting/VotingScreen').then((file) => file.VotingScreen),
)
export const ResultsScreen = later(() =>
  import('./round/results/ResultsScreen').then((file) => file.ResultsScreen),
)
export const RevealIntroScreen = later(() =>
  import('./round/intro/RevealIntroScreen').then((file) => file.RevealIntroScreen),
)
