import { buildTheme } from './theme'

test.each([
  [599, { isTablet: false, contentWidth: 551, header: 24, list: 24, horizontal: 24 }],
  [600, { isTablet: true, contentWidth: 450, header: 40, list: 99, horizontal: 75 }],
  [1024, { isTablet: true, contentWidth: 768, header: 93, list: 152, horizontal: 128 }],
])('a window %d wide', (width, expected) => {
  const theme = buildTheme(width, 844, 0)
  expect({
    isTablet: theme.isTablet,
    contentWidth: theme.contentWidth,
    header: theme.headerHorizontalPadding,
    list: theme.listHorizontalPadding,
    horizontal: theme.horizontalPadding,
  }).toEqual(expected)
})

test('a header never stands higher than 60, but in a low window without a status bar', () => {
  expect(buildTheme(390, 664, 0).headerTopPadding).toBe(20)
  expect(buildTheme(390, 664, 24).headerTopPadding).toBe(60)
  expect(buildTheme(390, 844, 72).headerTopPadding).toBe(72)
})
