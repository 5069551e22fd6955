import { Alert } from 'react-native'

export interface Question {
  readonly title: string
  readonly message?: string
  /** Label of the button that says yes. */
  readonly confirm: string
  readonly cancel: string
  /** Marks a yes that can't be taken back. */
  readonly isDestructive?: boolean
  /** Neither the back key nor a tap outside closes the question. */
  readonly mustBeAnswered?: boolean
}

/** A notice with one button. The answer takes it away again where the game draws it itself. */
export function showAlert(title: string, message?: string, button?: string): () => void {
  Alert.alert(title, message, button ? [{ text: button }] : undefined)
  return () => {}
}

/** Asks, and answers whether the player said yes. Closing the question says no. */
export function confirmDialog(question: Question): Promise<boolean> {
  return new Promise((resolve) => {
    Alert.alert(
      question.title,
      question.message,
      [
        { text: question.cancel, style: 'cancel', onPress: () => resolve(false) },
        {
          text: question.confirm,
          style: question.isDestructive ? 'destructive' : 'default',
          onPress: () => resolve(true),
        },
      ],
      { cancelable: !question.mustBeAnswered, onDismiss: () => resolve(false) },
    )
  })
}
