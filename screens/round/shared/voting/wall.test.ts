import { COLUMNS, cardSize, GAP } from './wall'

const ROOMS = {
  'a small phone': { width: 312, height: 376 },
  "an iPhone's browser": { width: 342, height: 402 },
  'a whole phone': { width: 342, height: 520 },
  'a tablet': { width: 600, height: 720 },
}
const rows = (suspects: number) => Math.ceil(suspects / COLUMNS)

describe.each(Object.entries(ROOMS))('on %s', (_where, room) => {
  test.each([3, 4])('%i suspects show their whole figures', (suspects) => {
    const { width, height } = cardSize(suspects, room)
    expect(height).toBeUndefined()
    expect((rows(suspects) * (width * 420)) / 313 + GAP).toBeLessThanOrEqual(room.height + 0.1)
  })

  test.each([5, 6, 7, 8])('%i suspects all stand in view', (suspects) => {
    const { height = 0 } = cardSize(suspects, room)
    expect(height).toBeGreaterThan(0)
    expect(rows(suspects) * (height + GAP) - GAP).toBeLessThanOrEqual(room.height + 0.1)
  })

  test('of twenty suspects the last ones in view are cut: there are more', () => {
    const { height = 0 } = cardSize(20, room)
    expect(((room.height + GAP) / (height + GAP)) % 1).toBeGreaterThan(0.3)
  })
})

test('in a very small window cards are high enough for badge and name, and four rows still show', () => {
  const { height = 0 } = cardSize(8, { width: 272, height: 284 })
  expect(height).toBeGreaterThanOrEqual(68)
  expect(rows(8) * (height + GAP) - GAP).toBeLessThan(284 + height)
})

test('on a phone that lies on its side a row of suspects still stands whole', () => {
  const { height = 0 } = cardSize(8, { width: 382, height: 90 })
  expect(height).toBeGreaterThan(76)
  expect(height).toBeLessThanOrEqual(90)
})
