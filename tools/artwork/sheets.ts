// Contact sheets of the rendered pictures in .look/, on the game's dark violet, to look at after every change.
import { mkdir } from 'node:fs/promises'
import sharp, { type OverlayOptions } from 'sharp'
import { pictures } from './pictures/index'
import { type ThemeName, themes } from './pictures/shapes'
import { located } from './raster'

const WIDTH = 1800
const scaled = (path: string, width: number, height: number) =>
  sharp(located(path))
    .resize(width, height, { fit: 'inside' })
    .png()
    .toBuffer({ resolveWithObject: true })

const themeNames = Object.keys(themes) as ThemeName[]
const themeOf = (index: number) => themeNames[Math.floor(index / 3)] ?? 'orange'
const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1, -'.png'.length)

async function sheet(name: string, height: number, background: string, layers: OverlayOptions[]) {
  const back = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}"><rect width="100%" height="100%" fill="#1e013e"/>${background}</svg>`
  await sharp(Buffer.from(back))
    .composite(layers)
    .png({ palette: true })
    .toFile(located(`.look/artwork-${name}.png`))
}

const label = (x: number, y: number, text: string) =>
  `<text x="${x}" y="${y}" fill="#cbbcf0" font-size="16" font-family="sans-serif">${text}</text>`

async function grid(name: string, paths: string[], cell: number) {
  const layers: OverlayOptions[] = []
  let [x, y, marks] = [20, 20, '']
  for (const path of paths) {
    const { data, info } = await scaled(path, cell * 1.6, cell)
    if (x + info.width > WIDTH - 20) [x, y] = [20, y + cell + 50]
    marks +=
      `<rect x="${x}" y="${y}" width="${info.width}" height="${cell}" rx="14" fill="#ffffff" opacity=".05"/>` +
      label(x, y + cell + 22, nameOf(path))
    layers.push({ input: data, left: x, top: y + Math.round((cell - info.height) / 2) })
    x += Math.max(info.width, 150) + 24
  }
  await sheet(name, y + cell + 50, marks, layers)
}

/** A portrait as small frames show it. */
async function framed(path: string, width: number, height: number) {
  const figure = await sharp(located(path))
    .resize(width)
    .extract({ left: 0, top: 0, width, height })
    .png()
    .toBuffer()
  const frame = Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" rx="12"/></svg>`,
  )
  return sharp(figure)
    .composite([{ input: frame, blend: 'dest-in' }])
    .png()
    .toBuffer()
}

/** The characters as player cards, and under them in small frames. */
async function cast(paths: string[]) {
  const [w, h] = [340, 400]
  const layers: OverlayOptions[] = []
  let marks = Object.entries(themes)
    .map(
      ([theme, [light, dark]]) =>
        `<radialGradient id="${theme}" cx=".5" cy=".33" r=".62"><stop stop-color="${light}"/><stop offset=".85" stop-color="${dark}"/></radialGradient>`,
    )
    .join('')
  for (const [i, path] of paths.entries()) {
    const [x, y] = [24 + (i % 5) * 354, 20 + Math.floor(i / 5) * (h + 44)]
    marks +=
      `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="36" fill="url(#${themeOf(i)})"/>` +
      label(x + 8, y + h + 24, nameOf(path))
    layers.push({
      input: (await scaled(`assets/images/character-shapes/shape-${themeOf(i)}.png`, w, h)).data,
      left: x,
      top: y + 36,
    })
    const figure = await scaled(path, w, h - 30)
    layers.push({
      input: figure.data,
      left: x + Math.round((w - figure.info.width) / 2),
      top: y + 18,
    })
    marks += `<rect x="${24 + i * 66}" y="${3 * (h + 44) + 24}" width="48" height="53" rx="12" fill="url(#${themeOf(i)})"/>`
    layers.push({
      input: await framed(path.replace('characters/', 'character-portraits/'), 48, 53),
      left: 24 + i * 66,
      top: 3 * (h + 44) + 24,
    })
  }
  await sheet('characters', 3 * (h + 44) + 96, marks, layers)
}

const within = (...folders: string[]) =>
  Object.keys(pictures).filter((path) => folders.some((folder) => path.includes(folder)))

await mkdir(located('.look'), { recursive: true })
await cast(within('images/characters/'))
await grid('categories', within('categories/'), 200)
await grid('results', within('results/', 'mystery-twist/', 'modes/', 'character-shapes/'), 300)
await grid('scenes', within('scenes/'), 240)
await grid(
  'others',
  within(
    'setup/',
    'online/',
    'onboarding/',
    'tutorial/',
    'how-to-play/',
    'rate-us/',
    'update-app/',
    'cross-promo/',
    'brand/',
    'checked',
    'public/',
  ),
  300,
)
