import { SharedAllowance } from './allowance'

afterEach(() => jest.restoreAllMocks())

test('when the server has stood still, whoever waited longest is still next', () => {
  let now = 0
  jest.spyOn(performance, 'now').mockImplementation(() => now)
  const allowance = new SharedAllowance(1, 1)
  allowance.spend(1)
  const served: string[] = []
  const ask = (who: string) => {
    if (allowance.waitMs(who) > 0) return
    allowance.spend(1)
    served.push(who)
  }
  for (const who of ['player', 'first', 'second']) ask(who)
  now = 500
  for (; served.length < 3; now += 20) for (const who of ['first', 'second', 'player']) ask(who)
  expect(served).toEqual(['first', 'player', 'second'])
})
