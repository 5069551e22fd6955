import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, Text, type TextStyle } from 'react-native'
import { DEFAULT_MIN_SCALE, type FitTextProps } from './fitTextProps'

const SCALE_STEP = 0.03
/** Browsers measure in whole points: a text that seems to fit may still lose its last letters. */
const SAFE_SHARE = 0.99
/** How far letters reach beyond their line, of their size: Arabic dots, Thai tone marks. */
const OVERHANG = 0.3

const RIGHT_TO_LEFT = /[\u0590-\u08ff\ufb1d-\ufefc]/

function directionOf(text: string) {
  const [firstLetter = ''] = /\p{L}/u.exec(text) ?? []
  return RIGHT_TO_LEFT.test(firstLetter) ? 'rtl' : 'ltr'
}

function shrink(element: HTMLElement, fontSize: number, lineHeight: number, minScale: number) {
  // Letters are often taller than their line; only a line too many makes a text too high.
  const overflows = () =>
    element.scrollWidth > element.clientWidth ||
    element.scrollHeight > element.clientHeight + lineHeight / 2
  let scale = 1
  // A word too long for its line has to show as such instead of breaking.
  element.style.overflowWrap = 'normal'
  element.style.fontSize = `${fontSize}px`
  while (scale > minScale && overflows()) {
    const widthNeeded = element.clientWidth / element.scrollWidth
    scale = Math.max(minScale, Math.min(scale - SCALE_STEP, scale * widthNeeded * SAFE_SHARE))
    element.style.fontSize = `${fontSize * scale}px`
  }
  const isCut = overflows()
  // A word that fits but for a part of a point would lose its last letter to the next line.
  if (isCut) element.style.overflowWrap = ''
  // Less than a point too wide looks like a fit, yet would cost the last letters.
  element.style.textOverflow = isCut ? '' : 'clip'
  // What has to be cut loses its end, also a name whose letters run against the language.
  element.style.direction = isCut ? directionOf(element.textContent) : ''
}

/** Room above and below for what reaches beyond the line, without taking any from the layout. */
function overhang(fontSize: number, style: TextStyle): TextStyle {
  const room = Math.ceil(fontSize * OVERHANG)
  const { margin = 0, marginVertical = margin } = style
  const { marginTop = marginVertical, marginBottom = marginVertical } = style
  const lessRoom = (side: typeof margin) => (typeof side === 'number' ? side - room : -room)
  return {
    paddingVertical: room,
    marginTop: lessRoom(marginTop),
    marginBottom: lessRoom(marginBottom),
  }
}

/** A text that shrinks until it fits its line: browsers can't do it, so it is measured. */
export function FitText({ minScale = DEFAULT_MIN_SCALE, lines = 1, style, ...rest }: FitTextProps) {
  const text = useRef<Text>(null)
  const flat = StyleSheet.flatten(style) ?? {}
  const { fontSize = 14, lineHeight = Math.ceil(fontSize * 1.4) } = flat

  useLayoutEffect(() => {
    const element: unknown = text.current
    if (!(element instanceof HTMLElement)) return
    const refit = () => shrink(element, fontSize, lineHeight, minScale)
    refit()
    document.fonts.addEventListener('loadingdone', refit)
    // The parent's width decides, not the text's own, which changes with every fit.
    const observer = new ResizeObserver(refit)
    if (element.parentElement) observer.observe(element.parentElement)
    return () => {
      document.fonts.removeEventListener('loadingdone', refit)
      observer.disconnect()
    }
  })

  return (
    <Text
      {...rest}
      ref={text}
      numberOfLines={lines}
      // In a row the text gives way, not its neighbours.
      style={[{ minWidth: 0 }, style, { lineHeight }, overhang(fontSize, flat)]}
    />
  )
}
