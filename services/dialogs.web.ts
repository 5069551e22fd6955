import { answerDialog, requestDialog } from './dialogRequests'
import type { Question } from './dialogs'

export function showAlert(title: string, message?: string, button?: string): () => void {
  const notice = { title, message, confirm: button, answer: () => {} }
  requestDialog(notice)
  return () => answerDialog(notice, false)
}

export function confirmDialog(question: Question): Promise<boolean> {
  return new Promise((answer) => requestDialog({ ...question, answer }))
}
