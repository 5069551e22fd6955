/** Lets screens follow the keyboard as it moves. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller'
