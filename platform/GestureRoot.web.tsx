/** A browser recognises gestures anywhere, so their code can wait for the first screen with one. */
export { View as GestureRoot } from 'react-native'
