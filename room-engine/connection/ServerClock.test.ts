import type { Database } from '@/platform/databaseClient'
import { ServerClock } from './ServerClock'

test('an estimate that is seconds behind catches up with what the server has done', () => {
  let connect: (offsetMs: number) => void = () => {}
  const database = {
    onValue: (_path: string, listener: (value: unknown) => void) => {
      connect = listener
      return () => {}
    },
  } as unknown as Database
  const clock = new ServerClock(database, { now: () => 10_000, after: () => () => {} })
  clock.hold()
  connect(-2500)
  clock.hasPassed(7000)
  expect(clock.now()).toBe(7500)
  clock.hasPassed(9990)
  expect(clock.now()).toBe(9990)
  connect(5)
  expect(clock.now()).toBe(10_005)
})
