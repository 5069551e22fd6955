import { act } from '@testing-library/react-native'
import { Stack } from 'expo-router'
import { renderRouter } from 'expo-router/testing-library'
import { navigateToCategorySelection, navigateToVoting, restartGameFlow } from './navigation'

const Page = () => null
const routes = { _layout: () => <Stack />, setup: Page, categories: Page, voting: Page }

test.each([
  ['a running game', [navigateToCategorySelection, navigateToVoting]],
  ['the players screen alone', []],
])('a new game from %s stands on the menu over the players screen', (_from, steps) => {
  const app = renderRouter(routes, { initialUrl: '/setup' })
  for (const step of [...steps, restartGameFlow]) act(step)
  expect(app.getRouterState()?.routes[0]?.state?.routes).toMatchObject([
    { name: 'setup', params: { inAppNav: 'true' } },
    { name: 'categories', params: { inAppNav: 'true' } },
  ])
})
