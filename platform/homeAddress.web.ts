import { gameServerAddress } from './gameServerAddress'

/** Addresses that lead every device to itself. */
const LOOPBACK = /^(localhost|127\.[\d.]+|\[::1\])$/

const address = new URL('/', window.location.href)

export const homeAddress = () => address.href

/**
 * On the computer that serves the game the page's address is often localhost, which friends can't open:
 * the server knows a better one.
 */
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
