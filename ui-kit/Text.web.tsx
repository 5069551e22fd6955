/** Browsers enlarge whole pages. */
export { Text } from 'react-native'
