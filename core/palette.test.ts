import { colors, withAlpha } from './palette'

test.each([
  [colors.white, 0, '#ffffff00'],
  [colors.white, 1, '#ffffffff'],
  [colors.violet900, 0.5, '#34056080'],
  [withAlpha(colors.red400, 0.3), 1, '#cf1745ff'],
  // A spring shoots past its ends.
  [colors.black, 1.2, '#000000ff'],
  [colors.black, -0.1, '#00000000'],
])('%s with opacity %p is %s', (color, alpha, expected) => {
  expect(withAlpha(color, alpha)).toBe(expected)
})
