import { render, screen } from '@testing-library/react-native'
import { fonts } from '@/core/palette'
import { Text } from './Text'

test.each([
  ['a small text', { fontSize: 16 }, undefined, 1.5],
  ['a large one', { fontSize: 40 }, undefined, 1.2],
  ['one with a limit of its own', { fontSize: 16 }, 1.1, 1.1],
  ['one inside another text', {}, undefined, undefined],
])('on a phone set to large letters, %s grows as far as there is room', (_, style, own, most) => {
  render(
    <Text style={style} maxFontSizeMultiplier={own}>
      Li
    </Text>,
  )
  const { maxFontSizeMultiplier } = screen.getByText('Li').props
  if (most) expect(maxFontSizeMultiplier).toBeCloseTo(most, 1)
  else expect(maxFontSizeMultiplier).toBeUndefined()
})

test('a title has no gap before its apostrophe', () => {
  render(<Text style={{ fontFamily: fonts.title }}>Let's go</Text>)
  screen.getByText('Let’s go')
})
