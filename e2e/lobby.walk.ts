/*
 * Brings several phones into one online room and checks what each of them is told as players join,
 * drop out, are removed or leave, and when the host closes it. `gather` gives a room with its code
 * and one page for each name, the host's first, and every test gathers rooms of its own on the one
 * game they share. The pages run side by side, so a step on one phone is followed by waiting for
 * its effect on another before the next step is taken.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { MAX_PLAYERS } from '@/core/limits'
import { createDatabaseClient, SERVER_TIMESTAMP } from '@/platform/databaseClient'
// biome-ignore lint/style/noRestrictedImports: guests without a phone write to the room themselves
import { paths } from '@/room-engine/protocol/paths'
import { launchBrowser } from '@/tools/lib/browser'
import { type Game, PHONE, startGame, TABLET } from './support/game'
import { everybodyAt, gather, inviteRoute, playersPhone, startRound } from './support/onlineRoom'

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

const see = (phone: Page, text: string) => phone.getByText(text).last().waitFor()
/**
 * Takes the last match in the document. "Leave" is pressed twice in a row: first the button of the
 * screen, then, once "Leave Room?" is seen, the one in the dialog that asks.
 */
const press = (phone: Page, name: string) =>
  phone.getByRole('button', { name, exact: true }).last().click()
const inLobby = (phone: Page) => phone.waitForURL('**/online/lobby*')

test('by code, by link and by name: three phones meet, and each has a seat of its own', async () => {
  const { host, code } = await gather(game, ['Mia'])
  expect(await host.getByRole('button', { name: 'Continue' }).isDisabled()).toBe(true)

  const typing = await playersPhone(game, 'Mia')
  await typing.getByRole('tab', { name: 'Multi-Device' }).click()
  await typing.getByRole('button', { name: 'Join Room' }).click()
  await typing.keyboard.type('zz0zz')
  await typing.keyboard.press('Enter')
  await see(typing, 'Room not found')
  // One Backspace for each character of a code empties the field, provided it keeps no more
  // characters than that. The right code then goes in as small letters, so the case must not
  // matter.
  for (const _ of code) await typing.keyboard.press('Backspace')
  await typing.keyboard.type(code.toLowerCase())
  await typing.keyboard.press('Enter')
  await inLobby(typing)
  // The second Mia gets a number, which keeps two players of the same name apart.
  await see(host, 'Mia 2')

  const invited = await game.phone(inviteRoute(code))
  await invited.getByPlaceholder('Enter your name').waitFor()
  await invited.keyboard.type('Priya')
  await invited.keyboard.press('Enter')
  await inLobby(invited)
  await see(typing, 'Waiting for host to start')

  // Loading again must bring this phone back to its own seat: with a fourth one the count would no
  // longer be 3.
  await typing.reload()
  await inLobby(typing)
  await see(typing, '3 joined')
  // Two quick clicks may open one page only, or the step back would not end in the lobby.
  await host.getByRole('button', { name: 'Continue' }).dblclick()
  await host.waitForURL('**/online/categories*')
  await host.goBack()
  await inLobby(host)
})

test('a running room and a full one say so, and the first lets in who waits for it', async () => {
  const room = await gather(game, ['Mia', 'Jonas', 'Priya'])
  await startRound(room, 'classic')
  await everybodyAt(room, '/online/role-reveal')
  const theo = await playersPhone(game, 'Theo', inviteRoute(room.code))
  await see(theo, 'A game is being played')
  const [, jonas] = room.phones as [Page, Page]
  await press(jonas, 'Leave')
  await see(jonas, 'Leave Room?')
  await press(jonas, 'Leave')
  // Theo has touched nothing since the notice. Jonas leaving the round is enough to let him in.
  await inLobby(theo)

  const { code } = await gather(game, ['Mia'])
  // The host holds one seat, so one guest fewer than the limit fills the room. They are bare
  // database clients and need no browser page each.
  const guests = Array.from({ length: MAX_PLAYERS - 1 }, (_, i) =>
    createDatabaseClient({ server: game.hostUrl, name: `guest ${i}` }),
  )
  await Promise.all(
    guests.map(async ({ auth, database }, i) => {
      // The id from the sign-in is the guest's place in the room, so each client writes an entry
      // of its own and overwrites nobody's.
      await database.set(paths.player(code, await auth.signInAnonymously()), {
        name: `Guest ${i}`,
        appVersion: '1.0.0',
        joinedAt: SERVER_TIMESTAMP,
        characterImageName: '',
        characterColor: '',
        connected: true,
        lastSeen: SERVER_TIMESTAMP,
      })
    }),
  )
  await see(await playersPhone(game, 'Theo', inviteRoute(code)), 'This room is full')
  // The guests stay connected until Theo has been turned away, as he has to find every seat taken.
  await Promise.all(guests.map((guest) => guest.close()))
})

test('everybody hears who lost the connection, came back, was removed and closed the room', async () => {
  const { host, phones } = await gather(game, ['Mia', 'Jonas', 'Priya'])
  const [, jonas, priya] = phones as [Page, Page, Page]
  await jonas.context().setOffline(true)
  await see(host, 'Jonas lost connection')
  expect(await host.getByRole('button', { name: 'Continue' }).isDisabled()).toBe(true)
  await see(jonas, 'Reconnecting')
  await jonas.context().setOffline(false)
  await see(host, 'Jonas is back')
  // The locator is looked up again and again, so this ends only when no match is left, not when
  // the first of several goes.
  await jonas.getByText('Reconnecting').first().waitFor({ state: 'detached' })

  await host.getByRole('button', { name: 'Remove Priya' }).click()
  await press(host, 'Remove')
  await see(jonas, 'Priya was removed')
  await see(priya, 'Removed by the Host')
  await priya.goBack()
  await priya.getByRole('dialog').waitFor({ state: 'detached' })
  await priya.getByRole('button', { name: 'Join Room' }).waitFor()

  await host.goBack()
  await see(host, 'Close Room?')
  await press(host, 'Close Room')
  await host.waitForURL('**/setup*')
  await see(jonas, 'The room was closed because the host left the game.')
  // Read at once, without waiting. Jonas has his notice by now, so the host has had time to get
  // one by mistake.
  expect(await host.getByText('Room Closed').count()).toBe(0)
})

test('who leaves stands on the players screen, and no way leads back into the room', async () => {
  const { phones } = await gather(game, ['Mia', 'Jonas'])
  const [, guest] = phones as [Page, Page]
  await press(guest, 'Leave')
  await see(guest, 'Leave Room?')
  await press(guest, 'Leave')
  await guest.waitForURL('**/setup*')
  // Going forward may fail, and that is fine here. What counts is that the page still stands at
  // the setup afterwards.
  await guest.goForward().catch(() => {})
  await guest.waitForURL('**/setup*')
  await guest.getByRole('button', { name: 'Join Room' }).waitFor()
})

test('who leaves while a slow network still brings them back has left', async () => {
  const { host, phones } = await gather(game, ['Mia', 'Jonas'])
  const guest = phones[1] as Page
  // Holds back each message from the server for 1.5 seconds, while those from the phone pass at
  // once. It applies to connections opened from now on, hence the reload. "Leave" is then pressed
  // while the answers are still on their way.
  await guest.routeWebSocket(/./, (line) => {
    const server = line.connectToServer()
    server.onMessage((message) => setTimeout(() => line.send(message), 1500))
  })
  await guest.reload()
  await press(guest, 'Leave')
  await see(host, '1 joined')
  await guest.getByRole('button', { name: 'Join Room' }).waitFor()
  expect(await guest.getByRole('dialog').count()).toBe(0)
})

test("the camera reads the code from the host's screen", async () => {
  const { host } = await gather(game, ['Mia'])
  await host.setViewportSize(TABLET)
  const folder = mkdtempSync(join(tmpdir(), 'plovix-camera-'))
  const film = join(folder, 'lobby.mjpeg')
  // The cut reaches to 720 across and 610 down, so the window has to be at least that large and
  // the code has to lie inside it.
  const clip = { x: 80, y: 130, width: 640, height: 480 }
  // A film of this kind is a row of JPEG pictures, so a single screenshot already makes one, and
  // the camera goes on showing it.
  writeFileSync(film, await host.screenshot({ type: 'jpeg', quality: 95, clip }))
  // The camera's film can only be named when a browser starts, so this guest gets a browser of its
  // own. The welcome is marked as done by hand before the page's scripts run.
  const browser = await launchBrowser([
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-video-capture=${film}`,
  ])
  try {
    const guest = await browser.newPage({ viewport: PHONE, permissions: ['camera'] })
    await guest.addInitScript(() => localStorage.setItem('hasCompletedOnboarding', 'true'))
    await guest.goto(game.hostUrl)
    await guest.getByRole('tab', { name: 'Multi-Device' }).click()
    await guest.getByRole('button', { name: 'Join Room' }).click()
    await press(guest, 'Scan QR Code')
    // Without a name the scanner hands the code over and asks for it.
    const scanner = guest.getByRole('button', { name: 'Enter Code' })
    await scanner.waitFor()
    await scanner.waitFor({ state: 'detached' })
    await guest.keyboard.type('Priya')
    await guest.keyboard.press('Enter')
    await inLobby(guest)
    await see(host, 'Priya')
  } finally {
    // The browser reads the film from the folder, so it closes before the folder goes. Both happen
    // even if a step above fails.
    await browser.close()
    rmSync(folder, { recursive: true })
  }
})
