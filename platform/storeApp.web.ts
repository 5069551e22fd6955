export async function openInStoreApp(_applicationId: string): Promise<void> {
  throw new Error('A browser has no store app')
}
