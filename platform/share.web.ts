import { copyText } from './clipboard'
import type { ShareResult } from './share'

export async function shareText(text: string): Promise<ShareResult> {
  if (!navigator.share) {
    await copyText(text)
    return { shared: true, target: 'clipboard' }
  }
  try {
    await navigator.share({ text })
    return { shared: true }
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return { shared: false }
    throw error
  }
}
