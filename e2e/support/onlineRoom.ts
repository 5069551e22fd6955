import type { BrowserContextOptions, Page } from 'playwright-core'
import { GAME_MODES, type OnlineGameMode } from '@/core/modes'
import type { Game } from './game'

/** A phone whose owner has played online before: the game knows their name. */
export function playersPhone(
  game: Game,
  name: string,
  route = '/',
  options: BrowserContextOptions = {},
) {
  const stored = {
    hasCompletedOnboarding: 'true',
    hasShownTutorial: 'true',
    onlineDisplayName: name,
  }
  const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }))
  return game.phone(route, {
    storageState: { cookies: [], origins: [{ origin: game.url, localStorage }] },
    ...options,
  })
}

export const inviteRoute = (code: string) => `/online/join?code=${code}`

export interface OnlineRoom {
  readonly code: string
  /** The first is the host's. */
  readonly phones: readonly Page[]
  readonly host: Page
}

/** The first player opens a room, the others follow the invite. */
export async function gather(game: Game, names: readonly string[]): Promise<OnlineRoom> {
  const [hostName = '', ...guestNames] = names
  const host = await playersPhone(game, hostName)
  await host.getByRole('tab', { name: 'Multi-Device' }).click()
  await host.getByRole('button', { name: 'Create Room' }).click()
  const sheet = host.getByRole('dialog')
  await sheet.getByRole('button', { name: 'Create Room' }).click()
  await host.waitForURL('**/online/lobby*')
  const code = (await host.getByLabel('Copy room code').textContent()) ?? ''

  const phones = [host]
  for (const name of guestNames) {
    const phone = await playersPhone(game, name, inviteRoute(code))
    await phone.waitForURL('**/online/lobby*')
    phones.push(phone)
  }
  return { code, phones, host }
}

export async function everybodyAt(room: OnlineRoom, route: string) {
  await Promise.all(room.phones.map((phone) => phone.waitForURL(`**${route}*`)))
}

/** The host chooses mode and category and starts the round. They may stand there already. */
export async function startRound(
  { host }: OnlineRoom,
  mode: OnlineGameMode,
  changeSettings?: () => Promise<void>,
) {
  if (host.url().includes('/lobby')) await host.getByRole('button', { name: 'Continue' }).click()
  await host.waitForURL('**/online/categories*')
  await host.locator('[aria-pressed]').nth(GAME_MODES.indexOf(mode)).click()
  await host.locator('[aria-pressed="false"]').last().click()
  await host.getByRole('button', { name: 'Continue' }).click()
  await host.waitForURL('**/online/game-config*')
  await changeSettings?.()
  await host.getByRole('button', { name: 'Start Game' }).click()
}

export async function lookAtRoles(room: OnlineRoom) {
  await everybodyAt(room, '/online/role-reveal')
  await Promise.all(room.phones.map(lookAtRole))
}

/** One player lifts their curtain and says that they are ready. */
export async function lookAtRole(phone: Page) {
  await liftCurtain(phone)
  await phone.mouse.up()
  await phone.getByRole('button', { name: "I'm Ready" }).click()
}

/** The finger stays on it. */
export async function liftCurtain(phone: Page) {
  const { width, height } = phone.viewportSize() ?? { width: 0, height: 0 }
  await phone.getByText('Swipe up to reveal').waitFor()
  await phone.mouse.move(width / 2, height * 0.8)
  await phone.mouse.down()
  await phone.mouse.move(width / 2, height * 0.3, { steps: 8 })
}

export async function voteFor(phone: Page, name: string) {
  await phone.getByRole('button', { name, exact: true }).click()
  await phone.getByRole('button', { name: 'Submit Vote' }).click()
}
