import type { IncomingMessage } from 'node:http'

/**
 * Whose limits a request counts against: the address it comes from, which a whole party may share.
 * Only a proxy on this computer is believed when it names another one.
 */
export function clientAddress({ headers, socket }: IncomingMessage): string {
  const direct = withoutPrefix(socket.remoteAddress ?? '')
  const isOwnProxy = direct === '::1' || direct.startsWith('127.')
  const named = String(headers['x-forwarded-for'] ?? '')
    .split(',')
    .at(-1)
    ?.trim()
  return networkOf((isOwnProxy && named && withoutPrefix(named)) || direct)
}

/** Where both kinds of addresses arrive at one port, the older kind is written in the form of the newer. */
const withoutPrefix = (address: string) => address.replace(/^::ffff:(?=\d+\.)/i, '')

/** With IPv6 a home has thousands of networks with as many addresses as it likes, all with the same start. */
function networkOf(address: string): string {
  if (!address.includes(':')) return address
  const [start = '', end = ''] = address.split('::')
  const [first, last] = [start.split(':'), end.split(':')]
  const gap = Array<string>(Math.max(0, 8 - first.length - last.length)).fill('0')
  return [...first, ...gap, ...last].slice(0, 3).join(':')
}
