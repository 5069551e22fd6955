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
  import('./afterStart').then((rest) => rest.CategorySelectionScreen),
)
export const GameConfigurationScreen = later(() =>
  import('./afterStart').then((rest) => rest.GameConfigurationScreen),
)
export const RoleRevealScreen = later(() =>
  import('./afterStart').then((rest) => rest.RoleRevealScreen),
)
export const GameTimerScreen = later(() =>
  import('./afterStart').then((rest) => rest.GameTimerScreen),
)
export const QuestionsDiscussionScreen = later(() =>
  import('./afterStart').then((rest) => rest.QuestionsDiscussionScreen),
)
export const DrawingScreen = later(() => import('./afterStart').then((rest) => rest.DrawingScreen))
export const DrawingTutorialScreen = later(() =>
  import('./afterStart').then((rest) => rest.DrawingTutorialScreen),
)
export const VotingScreen = later(() => import('./afterStart').then((rest) => rest.VotingScreen))
export const ResultsScreen = later(() => import('./afterStart').then((rest) => rest.ResultsScreen))
export const RevealIntroScreen = later(() =>
  import('./afterStart').then((rest) => rest.RevealIntroScreen),
)
