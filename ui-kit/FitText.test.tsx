import { render, screen } from '@testing-library/react-native'
import { FitText } from './FitText'

test.each([
  ['Celebridades', 1],
  ['Para amigos', 2],
  ['Multi-dispozitiv', 2],
  ['ใครในนี้ย้ายเข้าสัปดาห์แรกก็โดนร้องเรียนเรื่องเสียง?', 2],
])('on a phone "%s" may take %i of two lines', (text, lines) => {
  render(<FitText lines={2}>{text}</FitText>)
  expect(screen.getByText(text).props.numberOfLines).toBe(lines)
})
