/*
 * Plays rounds across several phones at once and checks that all of them show the same: the same
 * screens, the same result and the same lines on the paper. The drawing tests build on three
 * helpers: `findDrawer` tells whose turn it is, `draw` puts a line on that phone, and
 * `expectSameLines` compares the papers of all. `draw` leaves the finger down, so a test decides
 * itself when the line ends.
 */
import type { Page } from 'playwright-core'
import { PAPER_WIDTH } from '@/screens/round/shared/drawing/line'
import { drawQuickly } from './support/finger'
import { eventually, type Game, liftFinger, look, startGame } from './support/game'
import {
  everybodyAt,
  gather,
  inviteRoute,
  lookAtRoles,
  type OnlineRoom,
  startRound,
  voteFor,
} from './support/onlineRoom'

const NAMES = ['Mia', 'Jonas', 'Priya', 'Theo']

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

const see = (phone: Page, text: string) => phone.getByText(text).last().waitFor()

/** What every phone tells about the round. */
async function readResults(room: OnlineRoom) {
  await everybodyAt(room, '/online/results')
  return Promise.all(
    room.phones.map(async (phone) => {
      await see(phone, 'Secret Word')
      return phone.locator('[role="heading"]').last().textContent()
    }),
  )
}

test('four phones talk, vote and go on to the next round together', async () => {
  const room = await gather(game, NAMES)
  const [host, guest, reloading, last] = room.phones as [Page, Page, Page, Page]
  await startRound(room, 'classic')
  await lookAtRoles(room)

  await everybodyAt(room, '/online/timer')
  await host.getByRole('button', { name: 'Pause' }).click()
  await see(guest, 'Paused by Mia')
  await liftFinger(host)
  await host.getByRole('button', { name: 'Resume' }).click()
  await guest.getByText('Paused by Mia').first().waitFor({ state: 'detached' })
  await host.getByRole('button', { name: 'Vote' }).click()

  await everybodyAt(room, '/online/voting')
  await voteFor(host, 'Theo')
  await see(host, '1 of 4 players voted')
  // Priya's phone comes in anew by the invite, in the middle of the vote. It has to land at the
  // vote and still be able to cast its own. With Theo's vote for Mia it ends three to one.
  await reloading.goto(game.url + inviteRoute(room.code))
  await reloading.waitForURL('**/online/voting*')
  for (const phone of [guest, reloading]) await voteFor(phone, 'Theo')
  await voteFor(last, 'Mia')

  expect(new Set(await readResults(room)).size).toBe(1)
  // This guest goes back alone. "Play Again" then has to bring the other two after them, so that
  // the next round starts with all four.
  await guest.getByRole('button', { name: 'Back to Lobby' }).click()
  await guest.waitForURL('**/online/lobby*')
  await host.getByRole('button', { name: 'Play Again' }).click()
  await Promise.all([reloading, last].map((phone) => phone.waitForURL('**/online/lobby*')))
  await startRound(room, 'classic')
  await everybodyAt(room, '/online/role-reveal')
})

/**
 * Matches the start of the attribute and leaves the height open. The space at the end keeps a
 * width of 100 from matching 1000.
 */
const PAPER = `svg[viewBox^="0 0 ${PAPER_WIDTH} "]`

/** The lines on a phone's paper, once there are so many. */
async function linesOn(phone: Page, count: number) {
  // The function below runs inside the page and can't see the constants here, so they are handed
  // over.
  const wanted = { count, paper: PAPER }
  const lines = await phone.waitForFunction(({ count, paper }) => {
    const paths = [...document.querySelectorAll(`${paper} path`)]
    // A line may be in the document more than once, so equal texts count once, and a path without
    // an "L" has no stroke yet. "M1 1" and twice "M1 1L5 5" make one line. Sorting makes the lists
    // of two phones comparable.
    const texts = new Set(paths.map((path) => path.getAttribute('d') ?? ''))
    const drawn = [...texts].filter((text) => text.includes('L')).sort()
    return drawn.length === count && drawn
  }, wanted)
  return lines.jsonValue()
}

/** Everybody comes to see the same so many lines. */
async function expectSameLines({ phones }: OnlineRoom, count: number) {
  // The papers are read at slightly different moments, and a line that is still growing may be
  // longer on one phone than on another. So the comparison is repeated until they agree.
  await eventually(async () => {
    const papers = await Promise.all(phones.map((phone) => linesOn(phone, count)))
    expect(new Set(papers.map(String)).size).toBe(1)
  })
}

async function findDrawer({ phones }: OnlineRoom): Promise<Page> {
  // The first phone to show the text wins. The others go on waiting, and it does no harm when
  // their waits fail later.
  return Promise.any(
    phones.map(async (phone) => {
      await phone.getByText('Your turn').first().waitFor()
      return phone
    }),
  )
}

async function draw(phone: Page, fromHeight: number) {
  await phone.locator(PAPER).last().waitFor()
  // While the paper slides in, a line begins beside the finger.
  await look(phone)
  const { width, height } = phone.viewportSize() ?? { width: 0, height: 0 }
  // On a screen of 400 by 800, a start at 0.3 leads from 120, 240 to 280, 320 in 20 moves.
  await phone.mouse.move(width * 0.3, height * fromHeight)
  await phone.mouse.down()
  await phone.mouse.move(width * 0.7, height * (fromHeight + 0.1), { steps: 20 })
}

test('everybody sees a line while it is drawn, and the host takes the room with them', async () => {
  const room = await gather(game, NAMES)
  const { host } = room
  // Runs before the round starts and shortens the turns, so that the time runs out soon while the
  // finger stays down.
  await startRound(room, 'drawing', () =>
    host.getByRole('button', { name: 'Time per Turn −' }).click(),
  )
  await lookAtRoles(room)
  await everybodyAt(room, '/online/drawing')

  const first = await findDrawer(room)
  await draw(first, 0.3)
  await Promise.all(room.phones.map((phone) => linesOn(phone, 1)))
  // Their time runs out while their finger is still down.
  await first.getByText('Your turn').first().waitFor({ state: 'detached' })
  await expectSameLines(room, 1)
  await first.mouse.up()

  await host.getByRole('button', { name: 'Leave' }).click()
  await host.getByRole('button', { name: 'Close Room' }).click()
  await everybodyAt(room, '/setup')
  await see(room.phones[1] as Page, 'The room was closed because the host left the game.')
})

test('a drawer who loads the page again goes on with their lines, and can still take one back', async () => {
  const room = await gather(game, NAMES.slice(1))
  // On a busy computer every step takes a while, and the turn must outlast them all.
  const moreTime = room.host.getByRole('button', { name: 'Time per Turn +' })
  await startRound(room, 'drawing', async () => {
    while (await moreTime.isEnabled()) await moreTime.click()
  })
  await lookAtRoles(room)
  const drawer = await findDrawer(room)
  await draw(drawer, 0.3)
  await drawer.mouse.up()
  // The line has to be with everybody before the page is loaded again, as only then can the drawer
  // get it back from the room.
  await expectSameLines(room, 1)
  await drawer.reload()
  await drawer.getByText('Your turn').first().waitFor()
  // Starts lower than the first line. At the same height the two could have equal texts and would
  // count as one.
  await draw(drawer, 0.4)
  await drawer.mouse.up()
  await expectSameLines(room, 2)
  // Searching backwards from the first radio, 1 means the nearest button before it. It takes the
  // last line back, so two become one.
  await drawer.getByRole('radio').first().locator('xpath=preceding::*[@role="button"][1]').click()
  await expectSameLines(room, 1)
  // The second of two quick taps falls where the paper is by now.
  await drawer.getByRole('button', { name: 'Leave' }).click()
  await drawer.getByRole('button', { name: 'Stay' }).dblclick()
  await drawer.getByRole('button', { name: 'Done' }).click()
  await drawer.getByText('Your turn').first().waitFor({ state: 'detached' })
  await expectSameLines(room, 1)
})

test('a phone never takes a quick line for a scroll, which the next tap would only end', async () => {
  const room = await gather(game, NAMES.slice(1))
  await startRound(room, 'drawing')
  await lookAtRoles(room)
  await everybodyAt(room, '/online/drawing')
  const guest = room.phones[1] as Page
  // Locators listen to touches, too, and from then on any page may refuse a scroll. So none is used here.
  await guest.reload()
  await guest.evaluate(() => {
    // Keeps whether the page has refused the latest touch move. It listens on the window, where
    // the event arrives after the paper has had it, and being passive it can't refuse anything
    // itself.
    const note = (event: Event) => Object.assign(window, { isRefused: event.defaultPrevented })
    addEventListener('touchmove', note, { passive: true })
  })
  // After the reload the paper may not be there yet. Until the first touch move `isRefused`
  // doesn't exist and reading it fails, so the line is drawn again until it holds true.
  await eventually(async () => {
    await drawQuickly(guest, 200)
    expect(await guest.evaluate('isRefused')).toBe(true)
  })
})
