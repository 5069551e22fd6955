import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join, relative, resolve, sep } from 'node:path'

const root = join(__dirname, '..')
const readme = readFileSync(join(root, 'README.md'), 'utf8')
const folders = [...readme.matchAll(/^\| `([\w-]+)\/` \|/gm)].map(([, folder = '']) => folder)

/** Tests and benchmarks may play several parts at once. */
const sourcesIn = (folder: string) =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.tsx?$/.test(name) && !/test|bench/.test(name))
    .map((name) => join(root, folder, name))

function importedFolders(file: string): string[] {
  const imports = readFileSync(file, 'utf8').matchAll(
    /(?:from|import) ?\(?'(?:@\/|(?=\.))([^']+)'/g,
  )
  return [...imports].map(([, path = '']) => {
    const imported = path.startsWith('.') ? resolve(file, '..', path) : join(root, path)
    return relative(root, imported).split(sep)[0] ?? ''
  })
}

test('imports point down the list of folders, never back', () => {
  expect(folders).toContain('core')
  const wrong = folders.flatMap((folder, place) =>
    sourcesIn(folder).flatMap((file) =>
      importedFolders(file)
        .filter((imported) => folders.slice(0, place).includes(imported))
        .map((imported) => `${relative(root, file)} imports from ${imported}/`),
    ),
  )
  expect(wrong).toEqual([])
})

/** Types aside: browsers and phones share them. */
function exportedNames(file: string): string[] {
  const code = existsSync(file) ? readFileSync(file, 'utf8') : ''
  const declared = [...code.matchAll(/^export (?:async )?(?:const|function|class) (\w+)/gm)]
  const passedOn = [...code.matchAll(/^export \{([^}]+)\}/gm)]
  return [
    ...declared.map(([, name = '']) => name),
    ...passedOn.flatMap(([, names = '']) => names.match(/\w+(?=,|\s*$)/g) ?? []),
  ]
}

// The compiler checks callers against `x.ts` alone.
test('x.web.ts exports what x.ts exports', () => {
  const halves = folders.flatMap(sourcesIn).filter((file) => /\.(web|android)\.tsx?$/.test(file))
  expect(halves.length).toBeGreaterThan(0)
  const missing = halves.flatMap((half) => {
    const other = half.replace(/\.(web|android)\./, '.')
    const lacks = (file: string, names: string[]) =>
      names
        .filter((name) => !exportedNames(file).includes(name))
        .map((name) => `${relative(root, file)} lacks ${name}`)
    return [...lacks(half, exportedNames(other)), ...lacks(other, exportedNames(half))]
  })
  expect(missing).toEqual([])
})
