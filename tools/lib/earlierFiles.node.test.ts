import { existsSync, mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { earlierFiles, keepEarlierFiles } from './earlierFiles'

const DAY_MS = 24 * 60 * 60_000
const folder = mkdtempSync(join(tmpdir(), 'builds-'))
const webDir = join(folder, 'web')
afterAll(() => rmSync(folder, { recursive: true }))

/** A build on that day, of scripts that are named after the letters. */
function build(day: number, letters: string) {
  const newDir = join(folder, 'new')
  mkdirSync(join(newDir, 'js'), { recursive: true })
  writeFileSync(join(newDir, 'index.html'), letters)
  for (const letter of letters) writeFileSync(join(newDir, fileOf(letter)), letter)
  keepEarlierFiles(webDir, newDir, day * DAY_MS)
  rmSync(webDir, { recursive: true, force: true })
  renameSync(newDir, webDir)
}
const fileOf = (letter: string) => join('js', `menu-${letter.repeat(32)}.js`)
const there = () => [...'abcdef'].filter((letter) => existsSync(join(webDir, fileOf(letter))))

test('scripts stay for a month after the update that replaced them', () => {
  build(1, 'a')
  build(100, 'b')
  expect(there()).toEqual(['a', 'b'])
  build(120, 'c')
  expect(there()).toEqual(['a', 'b', 'c'])
  build(131, 'ad')
  expect(there()).toEqual(['a', 'b', 'c', 'd'])
  expect(Object.keys(earlierFiles(webDir))).toEqual([fileOf('b'), fileOf('c')])
  build(155, 'e')
  expect(there()).toEqual(['a', 'c', 'd', 'e'])
})
