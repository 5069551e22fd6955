/** A scroll area that keeps the focused field `bottomOffset` above the keyboard. */
export { KeyboardAwareScrollView as KeyboardAwareScroll } from 'react-native-keyboard-controller'
