import { act } from '@testing-library/react-native'
import { router, Stack } from 'expo-router'
import { renderRouter } from 'expo-router/testing-library'
import { roomEntered, store } from '@/core/store'
import { navigateToCategorySelection } from '@/services/navigation'
import { exitOnlineFlow, leaveOnlineRoom, navigateIntoRoom } from './onlineNavigation'

const Page = () => null
const Layout = () => <Stack />
const routes = {
  _layout: Layout,
  'setup/index': Page,
  'categories/index': Page,
  'online/_layout': Layout,
  'online/lobby': Page,
  'online/categories': Page,
  'online/game-config': Page,
}

const acceptInvite = () => router.navigate('/setup?tab=online&joinCode=ABCD&joinAt=1')
const inLocalGame = [navigateToCategorySelection, acceptInvite]
const leave = () => leaveOnlineRoom('lobby')
const beRemoved = () => exitOnlineFlow('kicked')

test.each([
  ['leaves', [], leave],
  ['is removed', [], beRemoved],
  ['was invited in a local game and leaves', inLocalGame, leave],
  ['was invited in a local game and is removed', inLocalGame, beRemoved],
])('who %s has one players screen, and nothing under it', (_who, before, goAway) => {
  const app = renderRouter(routes, { initialUrl: '/setup' })
  store.dispatch(roomEntered({ code: 'ABCD', myUid: 'me', isHost: false }))
  for (const step of [...before, navigateIntoRoom, navigateIntoRoom]) act(step)
  expect(app.getPathname()).toBe('/online/lobby')
  act(goAway)
  expect(app.getRouterState()?.routes[0]?.state?.routes).toMatchObject([
    { name: 'setup/index', params: { tab: 'online' } },
  ])
})
