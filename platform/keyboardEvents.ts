import { KeyboardEvents } from 'react-native-keyboard-controller'

/** Tells when the keyboard starts to come up and when it starts to leave. */
export function onKeyboardChange(listener: (isVisible: boolean) => void): () => void {
  const subscriptions = [
    KeyboardEvents.addListener('keyboardWillShow', () => listener(true)),
    KeyboardEvents.addListener('keyboardWillHide', () => listener(false)),
    // Nothing else comes when a dialog takes the keyboard away.
    KeyboardEvents.addListener('keyboardDidHide', () => listener(false)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
