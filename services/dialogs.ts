import { Alert } from 'react-native'

/** A notice of the system with its one button. */
export function showAlert(title: string, message?: string) {
  Alert.alert(title, message)
}
