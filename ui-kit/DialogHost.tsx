/** The phone draws its own dialogs. */
export function DialogHost() {
  return null
}
