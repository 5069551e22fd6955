import { requestDialog } from './dialogRequests'
import type { Question } from './dialogs'

export function showAlert(title: string, message?: string, button?: string) {
  requestDialog({ title, message, confirm: button, answer: () => {} })
}

export function confirmDialog(question: Question): Promise<boolean> {
  return new Promise((answer) => requestDialog({ ...question, answer }))
}
