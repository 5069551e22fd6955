import { gameServerAddress } from './gameServerAddress'

/** Names under which a computer knows only itself. */
const LOOPBACK = /^(localhost|127\.[\d.]+|\[::1\])$/

const address = new URL('/', window.location.href)

export const homeAddress = () => address.href

/** Who plays on the computer that serves the game has an address that leads their friends nowhere. */
export async function findHomeAddress(): Promise<void> {
  if (!LOOPBACK.test(address.hostname)) return
  try {
    const answer = await fetch(`${gameServerAddress()}/address.json`)
    const { host }: { host?: unknown } = await answer.json()
    if (typeof host === 'string') address.hostname = host
  } catch {
    // Without a network there are no other devices.
  }
}
