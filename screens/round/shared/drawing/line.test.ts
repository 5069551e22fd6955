import { isPathData } from '@/core/pathData'
import { beginLine, EMPTY_PATH, growLine, type Line, reachTo } from './line'
import { fitPaper } from './paper'
import { measureLine } from './pathLength'

const END_POINT = /-?[\d.]+ -?[\d.]+$/

/** A spiral, as a finger draws it. */
const points = Array.from({ length: 500 }, (_, i) => ({
  x: Math.round(1000 + 2 * i * Math.cos(i / 12)),
  y: Math.round(1200 + 2 * i * Math.sin(i / 12)),
}))

const draw = (maxLength = Infinity) => {
  let line: Line = beginLine(1000, 1200)
  const texts = [line.svg]
  for (const { x, y } of points) {
    line = growLine(line, x, y, maxLength)
    texts.push(line.svg)
  }
  return [...texts, reachTo(line, 700, 700)]
}

test('a line grows at its end only, and always ends in a point from which it can go on', () => {
  const texts = draw()
  texts.forEach((text, i) => {
    expect(text.startsWith(texts[i - 1] ?? 'M')).toBe(true)
    expect(text).toMatch(END_POINT)
  })
  expect(isPathData(texts.at(-1) ?? '')).toBe(true)
})

test('a line stops at its longest text, its end included', () => {
  const whole = draw(2000).at(-1) ?? ''
  expect(whole.length).toBeGreaterThan(1900)
  expect(whole.length).toBeLessThanOrEqual(2000)
  expect(isPathData(whole)).toBe(true)
})

test('a line can be measured piece by piece', () => {
  const texts = draw()
  const whole = texts.at(-1) ?? ''
  const half = texts[250] ?? ''
  const rest = `M${END_POINT.exec(half)?.[0]}${whole.slice(half.length)}`
  const lengthOf = (svg: string) => measureLine(svg) ?? Number.NaN
  expect(lengthOf(half) + lengthOf(rest)).toBeCloseTo(lengthOf(whole), 3)
})

test.each([
  ['M0 0L30 40', 50],
  ['M0 0 L30 40 L30 50', 60],
  ['M0 0Q50 0 100 0', 100],
  [EMPTY_PATH, 0],
  ['', null],
  ['M0 0L1', null],
  ['M0 0L1 2 3 4', null],
  ['M0 0Q1 2', null],
  ['M0 0L1.2.3 4', null],
  ['M0 0L1 2<script>', null],
])('%s is %s long', (svg, length) => {
  expect(measureLine(svg)).toBe(length)
})

test('a drawing stays whole and unstretched when its place changes', () => {
  const portrait = fitPaper(null, 350, 560)
  expect(portrait).toEqual({ height: 3200, scale: 0.175, left: 0, top: 0 })
  expect(fitPaper(portrait, 700, 1120)).toEqual({ height: 3200, scale: 0.35, left: 0, top: 0 })
  expect(fitPaper(portrait, 560, 160)).toEqual({ height: 3200, scale: 0.05, left: 230, top: 0 })
})
