import { mkdir, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { pictures, type Sized } from './pictures/index'
import { located, raster } from './raster'

const AT_ONCE = 4

/** Draws the pictures with one of these words in their path, or all. */
export async function render(words: readonly string[]): Promise<void> {
  const wanted = Object.entries(pictures).filter(
    ([path]) => words.length === 0 || words.some((word) => path.includes(word)),
  )
  if (wanted.length === 0) throw new Error(`No picture has ${words.join(' or ')} in its path`)

  let total = 0
  async function drawNext(): Promise<void> {
    const next = wanted.shift()
    if (!next) return
    const [path, sized] = next
    const file = await fileOf(path, sized)
    await mkdir(dirname(located(path)), { recursive: true })
    await writeFile(located(path), file)
    total += file.length
    console.log(`${path}  ${sized.pixels} px wide  ${Math.round(file.length / 1024)} kB`)
    return drawNext()
  }
  await Promise.all(Array.from({ length: AT_ONCE }, drawNext))
  console.log(`${(total / 1e6).toFixed(2)} MB in all`)
}

async function fileOf(path: string, { picture, pixels }: Sized): Promise<Buffer> {
  const image = await raster(picture, pixels)
  if (path.endsWith('.webp')) return image.webp({ quality: 84, effort: 6 }).toBuffer()
  return image.png({ palette: true, dither: 0.9, effort: 7 }).toBuffer()
}
