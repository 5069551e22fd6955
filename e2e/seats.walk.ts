import type { Page } from 'playwright-core'
import { type Game, startGame } from './support/game'
import {
  everybodyAt,
  gather,
  inviteRoute,
  liftCurtain,
  lookAtRole,
  lookAtRoles,
  startRound,
  voteFor,
} from './support/onlineRoom'

const NAMES = ['Mia', 'Jonas', 'Priya']
const OUTAGE_TOLD_AFTER_MS = 1500

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

const press = (phone: Page, name: string) =>
  phone.getByRole('button', { name, exact: true }).last().click()

function noteTabs() {
  new MutationObserver(() => {
    if (document.querySelector('[role="tab"]')) document.documentElement.dataset.tabs = 'seen'
  }).observe(document, { childList: true, subtree: true })
}

test('whoever was away or loads the page again has their seat, role and vote', async () => {
  const room = await gather(game, NAMES)
  const [host, away, guest] = room.phones as [Page, Page, Page]
  await startRound(room, 'classic')
  await everybodyAt(room, '/online/role-reveal')

  const seat = away.url()
  await away.goto('about:blank')
  for (const phone of [host, guest]) await lookAtRole(phone)
  await host.waitForURL('**/online/timer*')
  await away.goto(seat)
  await away.waitForURL('**/online/role-reveal*')
  await lookAtRole(away)
  await everybodyAt(room, '/online/timer')

  await press(host, 'Vote')
  await everybodyAt(room, '/online/voting')
  for (const phone of [host, away]) await voteFor(phone, 'Priya')
  await voteFor(guest, 'Mia')
  await guest.waitForURL('**/reveal-intro*')
  await guest.addInitScript(noteTabs)
  await guest.reload()
  await everybodyAt(room, '/online/results')
  // They saw nothing of the players screen on their way back.
  expect(await guest.evaluate(() => document.documentElement.dataset.tabs)).toBeUndefined()

  await host.reload()
  await host.waitForURL('**/online/results*')
  await press(host, 'Play Again')
  await host.waitForURL('**/online/categories*')
  await guest.waitForURL('**/online/lobby*')
  await host.goBack()
  await host.waitForURL('**/online/lobby*')
  await host.getByText('3 joined').first().waitFor()
})

test('three play, one leaves at the results, and the next round waits for who follows the invite', async () => {
  const room = await gather(game, NAMES)
  const [host, guest, leaver] = room.phones as [Page, Page, Page]
  await startRound(room, 'classic')
  await lookAtRoles(room)
  await everybodyAt(room, '/online/timer')
  await press(host, 'Vote')
  await everybodyAt(room, '/online/voting')
  for (const phone of [host, guest]) await voteFor(phone, 'Priya')
  await voteFor(leaver, 'Mia')
  await everybodyAt(room, '/online/results')
  await press(leaver, 'Leave')
  await leaver.getByText('Leave Room?').waitFor()
  await press(leaver, 'Leave')
  await host.getByText('left the room').first().waitFor()

  await press(host, 'Play Again')
  await host.waitForURL('**/online/lobby*')
  expect(await host.getByRole('button', { name: 'Continue' }).isDisabled()).toBe(true)
  await leaver.goto(game.url + inviteRoute(room.code))
  await everybodyAt(room, '/online/lobby')
  await startRound(room, 'classic')
  await everybodyAt(room, '/online/role-reveal')
})

test('a round that was dealt without a player says so, and news that is tapped away stays away', async () => {
  const room = await gather(game, [...NAMES, 'Theo'])
  const [host, , , away] = room.phones as [Page, Page, Page, Page]
  const dealt = { ...room, phones: room.phones.slice(0, 3) }
  const news = host.getByText('Theo lost connection')
  await away.context().setOffline(true)
  await news.first().waitFor()
  await startRound(room, 'classic')
  await everybodyAt(dealt, '/online/role-reveal')
  await away.context().setOffline(false)
  const sitsOut = away.getByText('The round started while you were away').last()
  await sitsOut.waitFor()
  await lookAtRoles(dealt)
  for (const screen of ['/online/timer', '/online/voting']) {
    await everybodyAt(room, screen)
    await sitsOut.waitFor()
    if (screen === '/online/timer') await press(host, 'Vote')
  }
  expect(await away.getByRole('button', { disabled: false }).count()).toBe(1)

  await away.context().setOffline(true)
  await news.first().click()
  await news.first().waitFor({ state: 'detached' })
  for (const phone of dealt.phones.slice(1)) await voteFor(phone, 'Mia')
  await voteFor(host, 'Priya')
  await everybodyAt(dealt, '/online/results')
  await host.waitForTimeout(OUTAGE_TOLD_AFTER_MS + 1000)
  expect(await news.count()).toBe(0)
})

test('whoever still holds the curtain up when the time is over goes on with the others', async () => {
  const room = await gather(game, NAMES)
  const [host, guest, ready] = room.phones as [Page, Page, Page]
  for (const phone of [guest, host]) {
    await phone.clock.install({ time: Date.now() })
    await phone.reload()
    await phone.waitForURL('**/online/lobby*')
  }
  await startRound(room, 'classic')
  await everybodyAt(room, '/online/role-reveal')
  await lookAtRole(ready)
  for (const phone of [guest, host]) {
    await liftCurtain(phone)
    // In one jump the round could go on before the phone has shown the role.
    for (let step = 0; step < 31; step++) await phone.clock.fastForward(2000)
  }
  await everybodyAt(room, '/online/timer')
})
