import { createSocket } from 'node:dgram'
import { type NetworkInterfaceInfo, networkInterfaces } from 'node:os'

/** Reserved for documentation: nobody has it, and every way to it leads through the router. */
const FAR_AWAY = '203.0.113.1'
/** VPNs have no network card, and so no address of one. */
const NO_CARD = '00:00:00:00:00:00'

/** This computer's address for phones on the same network, if it is on one. */
export async function networkAddress(): Promise<string | undefined> {
  const addresses = Object.values(networkInterfaces()).flatMap((one) => one ?? [])
  return addressForPhones(addresses, await addressTowardsRouter())
}

/** Containers and virtual machines have networks of their own, which end at this computer. */
export function addressForPhones(
  addresses: readonly NetworkInterfaceInfo[],
  towardsRouter: string | undefined,
): string | undefined {
  const rank = ({ address, mac }: NetworkInterfaceInfo) => {
    if (mac === NO_CARD) return 3
    if (address === towardsRouter) return 0
    // Who has a network's first address is its router, as this computer is for its containers.
    return address.endsWith('.1') ? 2 : 1
  }
  return addresses
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .sort((one, other) => rank(one) - rank(other))[0]?.address
}

/** The system chooses it when a socket is given its destination. Nothing is sent. */
function addressTowardsRouter(): Promise<string | undefined> {
  return new Promise((resolve) => {
    const socket = createSocket('udp4')
    const answer = (address?: string) => {
      socket.close()
      resolve(address)
    }
    socket.once('connect', () => answer(socket.address().address))
    // Without a router there is no way.
    socket.once('error', () => answer())
    socket.connect(9, FAR_AWAY)
  })
}
