import { KeyboardEvents } from 'react-native-keyboard-controller'

/** Tells when the keyboard starts to come up and when it starts to leave. */
export function onKeyboardChange(listener: (isVisible: boolean) => void): () => void {
  const subscriptions = [
    KeyboardEvents.addListener('keyboardWillShow', () => listener(true)),
    KeyboardEvents.addListener('keyboardWillHide', () => listener(false)),
    // When a dialog closes the keyboard, this is the only event.
    KeyboardEvents.addListener('keyboardDidHide', () => listener(false)),
  ]
  return () => {
    for (const subscription of subscriptions) subscription.remove()
  }
}
