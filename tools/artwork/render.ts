// Renders every picture of pictures/index.js to assets/. `node render.js ninja gift` renders only names holding these words.
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'
import { definitions } from './draw/kit'

const SMALL = 640 // narrower pictures are drawn twice as large and scaled down, which keeps their details crisp

/** The picture, `pixels` wide, as a sharp image. */
export async function raster({ width, height, art }, pixels) {
  const sharper = pixels < SMALL ? 2 : 1
  const edge = Math.round(width / 8) // drawn beyond its frame, so that shapes cut by it aren't shaded there
  const scale = (pixels * sharper) / width
  const [w, h] = [width + 2 * edge, height + 2 * edge]
  const large = await sharp(
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${Math.round(w * scale)}" height="${Math.round(h * scale)}" viewBox="${-edge} ${-edge} ${w} ${h}"><defs>${definitions(art)}</defs>${art}</svg>`,
    ),
    { unlimited: true, limitInputPixels: false },
  )
    .extract({
      left: Math.round(edge * scale),
      top: Math.round(edge * scale),
      width: pixels * sharper,
      height: Math.round(height * scale),
    })
    .png({ compressionLevel: 1 })
    .toBuffer()
  return sharp(large).resize(pixels, Math.round((pixels * height) / width))
}

async function render(words) {
  const { pictures } = await import('./pictures/index')
  const wanted = Object.entries(pictures).filter(
    ([name]) => !words.length || words.some((word) => name.includes(word)),
  )
  let total = 0
  const next = async () => {
    for (let entry = wanted.shift(); entry; entry = wanted.shift()) {
      const [name, { picture, pixels }] = entry
      const file = await (await raster(picture, pixels))
        .png({ palette: true, dither: 0.9, effort: 7 })
        .toBuffer()
      const path = fileURLToPath(new URL(`assets/${name}.png`, import.meta.url))
      await mkdir(dirname(path), { recursive: true })
      await writeFile(path, file)
      total += file.length
      console.log(`${name}.png  ${pixels} px wide  ${Math.round(file.length / 1024)} kB`)
    }
  }
  await Promise.all([next(), next(), next(), next()])
  console.log(`${(total / 1e6).toFixed(2)} MB in all`)
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await render(process.argv.slice(2))
