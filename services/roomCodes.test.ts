import { CODE_ALPHABET, generateRoomCode, parseRoomCode, roomCodeFromUrl } from './roomCodes'

test.each([
  ['ab-cd', 'ABCD'],
  ['  k7 m2\n', 'K7M2'],
  ['AB1CD', 'ABCD'],
  ['ABCO', null],
  ['ABCDE', null],
  ['', null],
  [null, null],
])('the typed text %j is the code %j', (text, code) => {
  expect(parseRoomCode(text)).toBe(code)
})

const wrap = (parameter: string, url: string) =>
  `https://go.example/x?${parameter}=${encodeURIComponent(url)}`
const JOIN = 'plovix://online/join?code=abcd'

test.each([
  ['an invite', 'https://play.example/online/join?code=ABCD&adj_t=abc', 'ABCD'],
  ["a link of the app's own scheme", JOIN, 'ABCD'],
  ['an invite two wrappings deep', wrap('adj_deep_link', wrap('deep_link', JOIN)), 'ABCD'],
  ['an empty code beside a wrapped one', `${wrap('deep_link', JOIN)}&code=`, 'ABCD'],
  ['a wrong code that hides a wrapped one', `${wrap('deep_link', JOIN)}&code=zz`, null],
  ['an empty wrapping that hides the other', `${wrap('deep_link', JOIN)}&adj_deep_link=`, null],
  ['a text that is no link', 'ABCD', null],
])('%s gives its room', (_what, url, code) => {
  expect(roomCodeFromUrl(url)).toBe(code)
})

test('new codes use every symbol and nothing else', () => {
  const symbols = new Set(Array.from({ length: 500 }, generateRoomCode).join(''))
  expect([...symbols].sort().join('')).toBe([...CODE_ALPHABET].sort().join(''))
})
