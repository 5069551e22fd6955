export { GestureDetector } from 'react-native-gesture-handler'
