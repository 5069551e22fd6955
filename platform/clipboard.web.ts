/** Rejects when nothing was copied. */
export async function copyText(text: string): Promise<void> {
  try {
    await navigator.clipboard.writeText(text)
  } catch {
    // Pages on a plain network address have no clipboard.
    if (!copyByEvent(text)) throw new Error('The browser copied nothing')
  }
}

/** Without a field, since an open sheet doesn't let the focus go to one. */
function copyByEvent(text: string): boolean {
  let isCopied = false
  const fill = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text)
    event.preventDefault()
    isCopied = true
  }
  // Safari copies only where something is selected.
  const selected = document.createElement('span')
  selected.textContent = text
  selected.style.cssText =
    'position: fixed; opacity: 0; -webkit-user-select: text; user-select: text'
  document.body.append(selected)
  document.getSelection()?.selectAllChildren(selected)
  document.addEventListener('copy', fill)
  document.execCommand('copy')
  document.removeEventListener('copy', fill)
  selected.remove()
  return isCopied
}
