import { addressForPhones } from './networkAddress'

const card = (address: string, mac = '02:42:ac:11:00:02') => ({
  address,
  mac,
  netmask: '255.255.255.0',
  cidr: null,
  internal: false,
  family: 'IPv4' as const,
})
const LOOPBACK = { ...card('127.0.0.1', '00:00:00:00:00:00'), internal: true }
const CONTAINERS = card('172.17.0.1')
const WIFI = card('192.168.1.20')
const VPN = card('10.8.0.6', '00:00:00:00:00:00')

test.each([
  ['the network with a router', [CONTAINERS, card('10.0.0.7'), WIFI], WIFI.address, WIFI.address],
  ["not the containers' without a router", [CONTAINERS, WIFI], undefined, WIFI.address],
  ['not a VPN that everything is sent through', [VPN, CONTAINERS, WIFI], VPN.address, WIFI.address],
  [
    'the network that this computer makes for the phones',
    [card('10.42.0.1')],
    undefined,
    '10.42.0.1',
  ],
  ['none without a network', [LOOPBACK], undefined, undefined],
])('phones get the address of %s', (_which, addresses, towardsRouter, expected) => {
  expect(addressForPhones([LOOPBACK, ...addresses], towardsRouter)).toBe(expected)
})
