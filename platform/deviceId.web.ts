/** A browser has no name of its own. */
export async function deviceId(): Promise<string | null> {
  return null
}
