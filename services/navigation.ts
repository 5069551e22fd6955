import { router } from 'expo-router'

/** Tells the players screen and the menu that they were reached from within the app: they slide in. */
export const IN_APP_NAV = { inAppNav: 'true' } as const

export const navigateToCategorySelection = () =>
  router.push({ pathname: '/categories', params: IN_APP_NAV })
export const navigateToGameConfiguration = () => router.push('/game-config')
export const navigateToDrawingTutorial = () => router.push('/drawing-tutorial')
export const navigateToRoleReveal = () => router.push('/role-reveal/0')
export const navigateToGameTimer = () => router.push('/game-timer')
export const navigateToDrawing = () => router.push('/drawing')
export const navigateToQuestionsDiscussion = () => router.push('/questions-discussion')
export const navigateToVoting = () => router.push('/voting')
export const navigateToRevealIntro = () => router.push('/reveal-intro')
export const navigateToResults = () => router.push('/results')

/** The menu of a new game over the players screen, whatever was open before. */
export function restartGameFlow() {
  if (router.canDismiss()) router.dismissAll()
  router.replace({ pathname: '/setup', params: IN_APP_NAV })
  navigateToCategorySelection()
}
