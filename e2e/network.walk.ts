/*
 * Disturbs the network between browser and server and checks that the game copes: requests that
 * fail, scripts that get lost, a connection that falls silent, settings that arrive late. Most of
 * it works by routes that abort, delay or answer requests. A route touches only what is requested
 * after it is set, so each one comes before the page load or the visit it is meant for. The last
 * two tests cover an invite that survives a reload and the film that keeps the display on.
 */
import { type Game, startGame } from './support/game'
import { dealRound, goOn, knownPhone, lookAtRoles, typeNames } from './support/localGame'
import { gather, inviteRoute, playersPhone } from './support/onlineRoom'

const FLAGS = '**/config/**'
/** What a browser fetches once the first screen stands. */
const LATER_SCREENS = '**/afterStart-*.js'

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

test('the game starts without its server, and waits for the screens that are still missing', async () => {
  const page = await knownPhone(game)
  for (const lost of [FLAGS, LATER_SCREENS]) await page.route(lost, (route) => route.abort())
  await page.reload()
  await page.waitForURL('**/setup')
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  // The categories are already open here, so this waits for one more request to fail. Only then is
  // the way cleared, and without a reload the screen has to come by the game's own next try.
  await page.waitForEvent('requestfailed')
  await page.unroute(LATER_SCREENS)
  await page.getByRole('heading', { name: 'Categories' }).and(page.locator(':focus')).waitFor()
  await page.getByRole('button', { name: 'Food' }).click()
})

test('every script that is lost on its way is asked for again, the first one too', async () => {
  const { code } = await gather(game, ['Ada'])
  // The Italian phone needs one more script, its translation. "Scorri" further down proves that it
  // arrived in the end.
  const page = await playersPhone(game, 'Mia', '/', { locale: 'it-IT' })
  const lost = new Set<string>()
  await page.route('**/*.js', (route) => {
    const script = route.request().url()
    // Each address fails the first time and passes from the second on. The set is also the record
    // of what was lost.
    if (lost.has(script)) return route.continue()
    lost.add(script)
    return route.abort()
  })
  await page.reload()
  await dealRound(page, 'classic', ['Mia', 'Jonas', 'Priya'])
  await page.waitForURL('**/role-reveal/0')
  await page.getByText('Scorri').waitFor()
  await page.goto(game.url + inviteRoute(code))
  await page.waitForURL('**/online/lobby*')
  // Cuts the name out of an address: "/assets/index-Ab12.js" gives "index". Others may be lost as
  // well, but these four must be among them.
  const names = [...lost].map((script) => /\w+(?=-\w+\.js)/.exec(script)?.[0])
  expect(names).toEqual(expect.arrayContaining(['index', 'afterStart', 'it', 'firebasePackages']))
})

test('a phone keeps its connection while anything arrives there, and leaves it when nothing does', async () => {
  const { code } = await gather(game, ['Ada'])
  const page = await playersPhone(game, 'Mia')
  const noAnswer = JSON.stringify({ t: 'c', d: { t: 'o', d: null } })
  let isHeldUp = false
  let connections = 0
  let bringing: NodeJS.Timeout | undefined
  await page.routeWebSocket(/\/\.ws/, (phone) => {
    connections++
    // With a handler here nothing from the server reaches the phone by itself, so once `isHeldUp`
    // is set its messages are dropped. What the phone sends still gets through.
    phone.connectToServer().onMessage((message) => {
      if (!isHeldUp) phone.send(message)
    })
    // Set up for the first connection only. A later one gets no such messages and leaves the timer
    // as it is.
    bringing ??= setInterval(() => phone.send(noAnswer), 300)
  })
  await page.goto(game.url + inviteRoute(code))
  await page.waitForURL('**/online/lobby*')
  isHeldUp = true
  // In 15 seconds some fifty of the small messages arrive and nothing else, and the phone must not
  // have connected again. When they stop too, it has up to 20 seconds to do so, and the loop ends
  // as soon as it does.
  await page.waitForTimeout(15_000)
  expect(connections).toBe(1)
  clearInterval(bringing)
  const end = Date.now() + 20_000
  while (connections === 1 && Date.now() < end) await page.waitForTimeout(100)
  expect(connections).toBeGreaterThan(1)
})

test('the way online appears when the game hears late that there is one', async () => {
  const page = await knownPhone(game)
  let hear = () => {}
  const heard = new Promise<void>((resolve) => {
    // A promise runs this function at once, so `hear` is the real one before the route can use it.
    hear = resolve
  })
  await page.route(FLAGS, (route) => heard.then(() => route.continue()))
  const onlineFirst = { playersTabOrder: 'online_first' }
  await page.route('**/experiments/onboarding.json', (route) =>
    route.fulfill({ json: onlineFirst }),
  )
  // What earlier visits have stored would tell the game about the online mode without the network,
  // so it is cleared before loading again.
  await page.evaluate(() => {
    const kept = Object.keys(localStorage).filter((key) => key.startsWith('remoteDocument:'))
    for (const key of kept) localStorage.removeItem(key)
  })
  await page.reload()
  await page.waitForURL('**/setup')
  await typeNames(page, ['Mi'])
  expect(await page.getByRole('tab').count()).toBe(0)
  hear()
  await page.getByRole('tab', { name: 'Multi-Device' }).waitFor()
  // Typed without touching the field again: "Mi" becomes "Mia" only if the field has kept its text
  // and the focus while the tabs appeared.
  await page.keyboard.type('a')
  expect(await page.getByRole('textbox').first().inputValue()).toBe('Mia')
})

test('an invite outlives a page that is loaded again', async () => {
  const page = await game.phone('/online/join?code=ABCD')
  await page.getByPlaceholder('Enter your name').waitFor()
  await page.reload()
  await page.getByPlaceholder('Enter your name').waitFor()
})

test('a silent film keeps the display on where the address allows nothing else', async () => {
  const page = await knownPhone(game)
  await page.addInitScript(() => {
    // Browsers offer it to secure pages only, and take this computer's own for one.
    Reflect.deleteProperty(Navigator.prototype, 'wakeLock')
    const { play } = HTMLMediaElement.prototype
    // A plain function, because `this` has to be the film that is played. The original is called
    // on it and its promise handed back, so the game notices no difference.
    HTMLMediaElement.prototype.play = function () {
      this.addEventListener('playing', () => document.body.setAttribute('data-film', 'plays'))
      return play.call(this)
    }
  })
  await page.reload()
  const names = ['Mia', 'Jonas', 'Priya']
  await dealRound(page, 'classic', names)
  await lookAtRoles(page, names)
  await page.locator('[data-film=plays]').waitFor()
})
