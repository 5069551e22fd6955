import { existsSync, readFileSync } from 'node:fs'

test('the page names files that are there', () => {
  const page = readFileSync(`${__dirname}/how-it-works.md`, 'utf8')
  const named = [...page.matchAll(/`([\w-]+\/[\w./-]*)`/g)].map(([, path]) => path ?? '')
  expect(named).toContain('room-engine/rules/reconcile.ts')
  expect(named.filter((path) => !existsSync(`${__dirname}/../${path}`))).toEqual([])
})
