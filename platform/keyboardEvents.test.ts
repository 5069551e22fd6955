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
  const heard: boolean[] = []
  onKeyboardChange((isVisible) => heard.push(isVisible))
  for (const event of events) emitter.emit(event)
  expect([heard[0], heard.at(-1)]).toEqual([true, false])
})
