// Draws every picture into its file. `npm run artwork -- ninja gift` draws only those with one of these words in their path.
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { pictures } from './pictures/index'
import { located, raster } from './raster'

const AT_ONCE = 4

const words = process.argv.slice(2)
const wanted = Object.entries(pictures).filter(
  ([path]) => words.length === 0 || words.some((word) => path.includes(word)),
)
if (wanted.length === 0) throw new Error(`No picture has ${words.join(' or ')} in its path`)

let total = 0
async function drawNext(): Promise<void> {
  const next = wanted.shift()
  if (!next) return
  const [path, { picture, pixels }] = next
  const image = await raster(picture, pixels)
  const file = await image.png({ palette: true, dither: 0.9, effort: 7 }).toBuffer()
  await mkdir(dirname(located(path)), { recursive: true })
  await writeFile(located(path), file)
  total += file.length
  console.log(`${path}  ${pixels} px wide  ${Math.round(file.length / 1024)} kB`)
  return drawNext()
}

await Promise.all(Array.from({ length: AT_ONCE }, drawNext))
console.log(`${(total / 1e6).toFixed(2)} MB in all`)
