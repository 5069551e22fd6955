import { countGraphemes, cutText, splitGraphemes, truncateGraphemes } from './graphemes'

const NORWAY = '\u{1F1F3}\u{1F1F4}'

test.each([
  ['nothing', '', []],
  ['an accent of its own', 'e\u0301a', ['e\u0301', 'a']],
  ['a skin tone', '\u{1F44D}\u{1F3FD}!', ['\u{1F44D}\u{1F3FD}', '!']],
  ['an emoji variation', '\u2764\uFE0F', ['\u2764\uFE0F']],
  [
    'a family',
    '\u{1F468}\u200D\u{1F469}\u200D\u{1F467}',
    ['\u{1F468}\u200D\u{1F469}\u200D\u{1F467}'],
  ],
  ['two flags', NORWAY + NORWAY, [NORWAY, NORWAY]],
  ['a flag and a half', `${NORWAY}\u{1F1F3}`, [NORWAY, '\u{1F1F3}']],
  ['half flags kept apart', '\u{1F1F3}\uFE0F\u{1F1F4}', ['\u{1F1F3}\uFE0F', '\u{1F1F4}']],
  ['a flag of tags', '\u{1F3F4}\u{E0067}\u{E007F}', ['\u{1F3F4}\u{E0067}\u{E007F}']],
  ['a line end of two signs', '\r\n', ['\r\n']],
  ['its reverse', '\n\r', ['\n', '\r']],
  ['whatever follows a joiner', 'a\u200D ', ['a\u200D ']],
  ['Hangul parts', '\u1100\u1161', ['\u1100', '\u1161']],
  ['half a surrogate pair', '\uD83Da', ['\uD83D', 'a']],
])('%s', (_what, text, graphemes) => {
  expect(splitGraphemes(text)).toEqual(graphemes)
})

test.each([
  ['fifteen letters 😀', 'fifteen letters '],
  ['Mia 😀', 'Mia 😀'],
  ['👩🏽‍👩🏽‍👧🏽‍👧🏽', '👩🏽‍👩🏽‍👧🏽‍'],
])('"%s" has room for "%s"', (text, expected) => {
  expect(cutText(text, 16)).toBe(expected)
})

test('a text is cut between characters, never within one', () => {
  const text = `${NORWAY.repeat(29)}e\u0301`
  expect(truncateGraphemes(text, 30)).toBe(text)
  expect(truncateGraphemes(`${text}!`, 30)).toBe(text)
  expect(countGraphemes(truncateGraphemes(text + NORWAY, 30))).toBe(30)
})
