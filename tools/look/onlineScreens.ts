import type { Page } from 'playwright-core'
import { GAME_MODES, type OnlineGameMode } from '../../core/modes.ts'
import { inviteRoute } from '../../e2e/support/onlineRoom.ts'
import { drawLine, KNOWN, lift, press } from './localScreens.ts'
import { namesOf } from './players.ts'
import type { Visit } from './visit.ts'

const ENTERED_AFTER_MS = 1200
const RESULTS_AFTER_MS = 3500

interface Gathered {
  readonly host: Page
  readonly guests: readonly [Page, Page]
}

/** The first player opens a room, the others follow the invite. */
async function gather(
  { camera, texts, language, phone }: Visit,
  watch: boolean,
): Promise<Gathered> {
  const [hostName = '', ...guestNames] = namesOf(language)
  const take = async (page: Page, name: string) => {
    if (watch) await camera.take(page, `room-${name}`, ENTERED_AFTER_MS)
  }
  const host = await phone({ ...KNOWN, onlineDisplayName: hostName })
  await host.getByRole('tab').last().click()
  await take(host, 'entry')
  if (watch) {
    await host.getByRole('button', { name: texts.say('online.join_room') }).click()
    await take(host, 'join')
    await host.keyboard.type('ZZZZ')
    await host.keyboard.press('Enter')
    await host.getByRole('dialog').getByText(texts.say('online.error_not_found')).waitFor()
    await take(host, 'join-refused')
    await host.goBack()
    await host.getByRole('dialog').waitFor({ state: 'detached' })
  }
  await host.getByRole('button', { name: texts.say('online.create_room') }).click()
  await host.getByRole('dialog').waitFor()
  await take(host, 'create')
  await press(host, texts.say('online.create_room'))
  await host.waitForURL('**/online/lobby*')
  await take(host, 'lobby-empty')
  const copyCode = new RegExp(texts.say('online.copy_code_label', { code: '\\w+' }))
  const code = (await host.getByLabel(copyCode).textContent()) ?? ''
  const join = async (name = '') => {
    const guest = await phone({ ...KNOWN, onlineDisplayName: name }, inviteRoute(code))
    await guest.waitForURL('**/online/lobby*')
    return guest
  }
  const first = await join(guestNames[0])
  await take(first, 'lobby-waiting')
  const guests = [first, await join(guestNames[1])] as const
  return { host, guests }
}

/** The way into a room, its lobby and what can happen there. */
export async function walkRoom(visit: Visit) {
  const { camera, texts, language } = visit
  const { say } = texts
  const take = (page: Page, name: string) => camera.take(page, `room-${name}`, ENTERED_AFTER_MS)
  const { host, guests } = await gather(visit, true)
  const [first, second] = guests
  await take(host, 'lobby-host')
  await take(first, 'lobby-guest')
  await press(first, say('online.leave'))
  await take(first, 'leave')
  await press(first, say('online.stay'))

  await first.context().setOffline(true)
  const lost = say('online.player_connection_lost', { name: '' }).trim()
  // Screen readers are told as well.
  await host.getByText(lost).last().waitFor()
  await take(first, 'reconnecting')
  await take(host, 'lobby-lost-one')
  await first.context().setOffline(false)

  const lastName = namesOf(language)[2] ?? ''
  await host
    .getByRole('button', { name: say('online.remove_player_label', { name: lastName }) })
    .click()
  await take(host, 'remove')
  await press(host, say('online.remove'))
  await take(second, 'removed')
  await press(host, say('online.close_room'))
  await take(host, 'close')
  await press(host, say('online.close_room'))
  await take(first, 'closed')
  await Promise.all([host, ...guests].map((page) => page.context().close()))
}

/** A whole game on three phones, seen by the host and by a guest. */
export async function walkOnlineRound(visit: Visit, mode: OnlineGameMode) {
  const { camera, texts } = visit
  const { say } = texts
  const { host, guests } = await gather(visit, false)
  const [guest] = guests
  const phones = [host, ...guests]
  const take = (page: Page, name: string, settledAfterMs = ENTERED_AFTER_MS) =>
    camera.take(page, `online-${mode}-${name}`, settledAfterMs)
  const at = (route: string) =>
    Promise.all(phones.map((page) => page.waitForURL(`**/online/${route}*`)))

  await press(host, say('common.continue'))
  await host.waitForURL('**/online/categories*')
  await host.locator('[aria-pressed]').nth(GAME_MODES.indexOf(mode)).click()
  await host.locator('[aria-pressed="false"]').last().click()
  await take(host, 'menu')
  await press(host, say('common.continue'))
  await host.waitForURL('**/online/game-config*')
  await take(host, 'settings')
  await press(host, say('online.start_game'))

  await at('role-reveal')
  await take(guest, 'curtain')
  for (const [i, page] of phones.entries()) {
    await lift(page, () => take(page, `role-${i + 1}`))
    await take(page, `role-${i + 1}-seen`)
    await press(page, say('online.im_ready'))
    if (i === 0) await take(page, 'ready')
  }

  if (mode === 'drawing') {
    await at('drawing')
    await Promise.all(phones.map((page, i) => take(page, `turn-${i + 1}`)))
    const drawer = await Promise.any(
      phones.map(async (page) => {
        await page.getByText(say('online.turn_banner_you'), { exact: true }).first().waitFor()
        return page
      }),
    )
    await drawLine(drawer)
    await press(drawer, say('online.done_drawing'))
    await take(host, 'second-turn')
    // While the host is drawing they can't end the round.
    const done = host.getByRole('button', { name: say('online.done_drawing'), exact: true })
    if (await done.count()) await done.click()
    await press(host, say('common.pause'))
    await take(guest, 'paused')
    await take(host, 'paused-host')
    await press(host, say('common.vote'))
  } else {
    await at('timer')
    await take(host, 'talk')
    await press(host, say('common.pause'))
    await take(host, 'paused-host')
    await take(guest, 'paused')
    await press(host, say('common.vote'))
  }

  await at('voting')
  await take(host, 'vote')
  for (const page of phones) {
    await page.locator('[aria-pressed="false"]:not([aria-disabled="true"])').last().click()
    if (page === host) await take(host, 'vote-chosen')
    await press(page, say('online.submit_vote'))
    if (page === host) await take(host, 'voted')
  }
  await at('results')
  await take(host, 'results-host', RESULTS_AFTER_MS)
  await take(guest, 'results')
  await Promise.all(phones.map((page) => page.context().close()))
}
