import { networkInterfaces } from 'node:os'

/** This computer's address for phones on the same network, if it is on one. */
export function networkAddress(): string | undefined {
  return Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .find((address) => address.family === 'IPv4' && !address.internal)?.address
}
