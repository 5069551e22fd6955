import { KeyboardEvents } from 'react-native-keyboard-controller'
import { onKeyboardChange } from './keyboardEvents'

jest.mock('react-native-keyboard-controller', () => ({
  KeyboardEvents: new (jest.requireActual<typeof import('node:events')>('node:events'))(),
}))

test.each([
  ['is closed', ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide']],
  ['gives way to a dialog', ['keyboardWillShow', 'keyboardDidShow', 'keyboardDidHide']],
])('the keyboard is gone when it %s', (_how, events) => {
  const emitter = KeyboardEvents as unknown as NodeJS.EventEmitter
  let isVisible: boolean | undefined
  onKeyboardChange((now) => {
    isVisible = now
  })
  const heard = events.map((event) => {
    emitter.emit(event)
    return isVisible
  })
  expect(heard.slice(0, 2)).toEqual([true, true])
  expect(heard.at(-1)).toBe(false)
})
