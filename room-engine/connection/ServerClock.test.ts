import type { Database } from '@/platform/databaseClient'
import { ServerClock } from './ServerClock'

function startClock() {
  let connect: (offsetMs: number) => void = () => {}
  const database = {
    onValue: (_path: string, listener: (value: unknown) => void) => {
      connect = listener
      return () => {}
    },
  } as unknown as Database
  const device = { time: 10_000, uptime: 0 }
  const clock = new ServerClock(database, {
    now: () => device.time,
    uptime: () => device.uptime,
    after: () => () => {},
  })
  clock.hold()
  return { clock, device, connect }
}

test('an estimate that is seconds behind catches up with what the server has done', () => {
  const { clock, connect } = startClock()
  connect(-2500)
  clock.hasPassed(7000)
  expect(clock.now()).toBe(7500)
  clock.hasPassed(9990)
  expect(clock.now()).toBe(9990)
  connect(5)
  expect(clock.now()).toBe(10_005)
})

test.each([
  ['sleeps', { time: 15_000, uptime: 0 }],
  ['puts its clock back', { time: 3000, uptime: 5000 }],
  [
    'puts its clock back and right again',
    { time: 3000, uptime: 4000 },
    { time: 15_000, uptime: 5000 },
  ],
  [
    'puts its clock on and right again',
    { time: 99_000, uptime: 4000 },
    { time: 15_000, uptime: 5000 },
  ],
])('time goes on as ever for a phone that %s', (_does, ...later) => {
  const { clock, device, connect } = startClock()
  connect(0)
  for (const reading of later) {
    Object.assign(device, reading)
    clock.now()
  }
  expect(clock.now()).toBe(15_000)
})
