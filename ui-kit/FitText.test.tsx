import { render, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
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

test.each([
  ['heading', 1],
  [undefined, 0],
] as const)("the role %s leads a phone's screen reader there %i times", (role, times) => {
  jest.useFakeTimers()
  const name = 'Players'
  render(<FitText role={role}>{name}</FitText>)
  jest.runAllTimers()
  expect(AccessibilityInfo.sendAccessibilityEvent).toHaveBeenCalledTimes(times)
  jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockClear()
  jest.useRealTimers()
})
