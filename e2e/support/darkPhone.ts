import type { Page } from 'playwright-core'
import { MobileNetwork } from '@/server/testingNetwork'
import type { Game } from './game'
import { playersPhone } from './onlineRoom'

/**
 * A phone whose display goes dark when nobody touches it: its connection is dead, and it doesn't know. The
 * server gives it up at once instead of after two pings.
 */
interface DarkPhone {
  readonly page: Page
  goDark(): Promise<void>
  wakeUp(): Promise<void>
  close(): void
}

export async function darkPhone(game: Game, name: string, route: string): Promise<DarkPhone> {
  const address = new URL(game.url)
  const network = await new MobileNetwork(Number(address.port)).open()
  address.port = String(network.port)
  const url = address.origin
  const onNetwork: Game = {
    ...game,
    url,
    phone: (route, options) => game.phone(url + route, options),
  }
  const page = await playersPhone(onNetwork, name, route)

  const show = (visibility: DocumentVisibilityState) =>
    page.evaluate((state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, visibility)

  return {
    page,
    async goDark() {
      await show('hidden')
      network.goDark()
      network.giveUp()
    },
    async wakeUp() {
      network.comeBack()
      await show('visible')
    },
    close: () => network.close(),
  }
}
