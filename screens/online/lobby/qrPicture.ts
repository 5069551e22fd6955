import { create } from 'qrcode'

/** Side of the three squares by which a camera finds the code. */
const FINDER = 7
const DOT_RADIUS = 0.46

interface QrPicture {
  /** In modules, as everything here. */
  readonly side: number
  /** All data as round dots, in SVG notation. */
  readonly dots: string
  readonly finders: readonly { readonly x: number; readonly y: number }[]
}

/** A QR code as shapes. */
export function drawQrCode(text: string): QrPicture {
  const { modules } = create(text, { errorCorrectionLevel: 'M' })
  const side = modules.size
  const far = side - FINDER
  const isFinder = (x: number, y: number) =>
    (x < FINDER || x >= far) && (y < FINDER || y >= far) && !(x >= far && y >= far)
  const dots: string[] = []
  for (let y = 0; y < side; y++) {
    for (let x = 0; x < side; x++) {
      if (modules.get(y, x) && !isFinder(x, y)) dots.push(dot(x + 0.5, y + 0.5))
    }
  }
  return {
    side,
    dots: dots.join(''),
    finders: [
      { x: 0, y: 0 },
      { x: far, y: 0 },
      { x: 0, y: far },
    ],
  }
}

const dot = (x: number, y: number) =>
  `M${x - DOT_RADIUS} ${y}a${DOT_RADIUS} ${DOT_RADIUS} 0 1 0 ${2 * DOT_RADIUS} 0a${DOT_RADIUS} ${DOT_RADIUS} 0 1 0 ${-2 * DOT_RADIUS} 0`
