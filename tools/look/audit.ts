interface Finding {
  readonly what: string
  readonly text: string
  /** Texts of one look stand at the same place. */
  readonly look: string
}

/** Runs in the page: finds texts that players can't read whole, or see broken in mid-word. */
export function auditTexts(language: string): Finding[] {
  const SMALLEST_LETTERS = 8
  /** An id is shortened on purpose. */
  const ID = /^[0-9a-f-]{20,}$/
  const findings: Finding[] = []
  const words = new Intl.Segmenter(language, { granularity: 'word' })
  const range = document.createRange()
  const brush = document.createElement('canvas').getContext('2d')

  const isVisible = (element: Element) => {
    for (let at: Element | null = element; at; at = at.parentElement) {
      const style = getComputedStyle(at)
      if (style.visibility === 'hidden' || style.display === 'none') return false
      if (Number(style.opacity) < 0.05) return false
    }
    return true
  }
  const isOnScreen = ({ left, right, top, bottom, width }: DOMRect) =>
    width > 0 && right > 0 && left < innerWidth && bottom > 0 && top < innerHeight

  const brokenWord = (node: Text) => {
    for (const { segment, index, isWordLike } of words.segment(node.data)) {
      if (!isWordLike || segment.length < 2) continue
      range.setStart(node, index)
      range.setEnd(node, index + segment.length)
      const lines = [...range.getClientRects()].filter(({ width }) => width > 0.5)
      const [first] = lines
      if (first && lines.some(({ top }) => top > first.top + first.height / 2)) return segment
    }
    return undefined
  }
  /** What a frame around the text or the screen's edge takes from it. */
  const faultOfPlace = (element: Element, box: DOMRect, fontSize: number) => {
    // Lines are taller than their letters.
    const spare = fontSize / 2
    for (let at = element.parentElement; at && at !== document.body; at = at.parentElement) {
      const { overflowX, overflowY } = getComputedStyle(at)
      // The rest can be scrolled to.
      if (/auto|scroll/.test(overflowX + overflowY)) return undefined
      if (!/hidden|clip/.test(overflowX)) continue
      // Decoration may run through its frame.
      if (at.ariaHidden === 'true') return undefined
      const frame = at.getBoundingClientRect()
      // On a page beside the one that is shown.
      if (box.right <= frame.left || box.left >= frame.right) return undefined
      if (box.left < frame.left - 1 || box.right > frame.right + 1) return 'cut by its frame'
      if (box.top < frame.top - spare || box.bottom > frame.bottom + spare)
        return 'cut by its frame'
    }
    return box.left < -1 || box.right > innerWidth + 1 ? 'outside' : undefined
  }

  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const node = texts.currentNode as Text
    const element = node.parentElement
    if (
      !element ||
      !node.data.trim() ||
      ID.test(node.data) ||
      element.closest('script, style, noscript, #news')
    )
      continue
    range.selectNodeContents(node)
    const box = range.getBoundingClientRect()
    if (!isOnScreen(box) || !isVisible(element)) continue
    const style = getComputedStyle(element)
    const fontSize = Number.parseFloat(style.fontSize)
    const say = (what: string) => findings.push({ what, text: node.data, look: element.className })

    const broken = brokenWord(node)
    if (broken) say(`breaks in "${broken}"`)
    if (fontSize < SMALLEST_LETTERS) say(`letters of ${fontSize.toFixed(1)}`)
    const isClipped = style.overflowX !== 'visible'
    const isCutByLines =
      style.webkitLineClamp !== 'none' &&
      element.scrollHeight > element.clientHeight + fontSize * 0.8
    if ((isClipped && element.scrollWidth > element.clientWidth + 1) || isCutByLines) say('cut')
    else {
      const fault = faultOfPlace(element, box, fontSize)
      if (fault) say(fault)
    }
  }
  for (const field of document.querySelectorAll<HTMLInputElement>('input, textarea')) {
    if (field.value || !brush || !isOnScreen(field.getBoundingClientRect()) || !isVisible(field))
      continue
    const style = getComputedStyle(field)
    brush.font = style.font
    const room = field.clientWidth - Number.parseFloat(style.paddingLeft) * 2
    if (field.tagName === 'INPUT' && brush.measureText(field.placeholder).width > room + 1) {
      findings.push({ what: 'cut', text: field.placeholder, look: field.className })
    }
  }
  return findings
}
