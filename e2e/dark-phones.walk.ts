import { darkPhone } from './support/darkPhone'
import { type Game, startGame } from './support/game'
import {
  everybodyAt,
  gather,
  inviteRoute,
  lookAtRoles,
  startRound,
  voteFor,
} from './support/onlineRoom'

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

test('a phone that goes dark again and again keeps its role, its vote and its seat', async () => {
  const others = await gather(game, ['Mia', 'Priya', 'Theo'])
  const jonas = await darkPhone(game, 'Jonas', inviteRoute(others.code))
  await jonas.page.waitForURL('**/online/lobby*')
  const room = { ...others, phones: [...others.phones, jonas.page] }
  await startRound(room, 'classic')
  await everybodyAt(room, '/online/role-reveal')

  await jonas.goDark()
  await lookAtRoles(others)
  await others.host.getByText('3 of 3 players ready').first().waitFor()
  await jonas.wakeUp()
  await lookAtRoles({ ...room, phones: [jonas.page] })
  await everybodyAt(room, '/online/timer')

  await jonas.goDark()
  await others.host.getByRole('button', { name: 'Vote' }).click()
  await everybodyAt(others, '/online/voting')
  for (const phone of others.phones) await voteFor(phone, 'Jonas')
  await others.host.getByText('3 of 3 players voted').first().waitFor()
  await jonas.wakeUp()
  await jonas.page.waitForURL('**/online/voting*')
  await voteFor(jonas.page, 'Mia')

  await everybodyAt(room, '/online/results')
  await jonas.page.getByText('Secret Word').last().waitFor()
  jonas.close()
})
