import { fileURLToPath } from 'node:url'
import sharp from 'sharp'
import { definitions, type Picture } from './draw/kit'

const SMALL = 640 // narrower pictures are drawn twice as large and scaled down, which keeps their details crisp

/** A path from the project's root as one of this computer. */
export const located = (path: string) => fileURLToPath(new URL(`../../${path}`, import.meta.url))

/** The picture, `pixels` wide, as a sharp image. */
export async function raster({ width, height, art }: Picture, pixels: number) {
  const sharper = pixels < SMALL ? 2 : 1
  const edge = Math.round(width / 8) // drawn beyond its frame, so that shapes cut by it aren't shaded there
  const scale = (pixels * sharper) / width
  const [w, h] = [width + 2 * edge, height + 2 * edge]
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${Math.round(w * scale)}" height="${Math.round(h * scale)}" viewBox="${-edge} ${-edge} ${w} ${h}"><defs>${definitions(art)}</defs>${art}</svg>`
  const large = await sharp(Buffer.from(svg), { unlimited: true, limitInputPixels: false })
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
