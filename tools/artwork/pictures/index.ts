// Every picture by its file, from the project's root, with its width in pixels: three times the largest size it is shown at (on a phone, if it fills the screen). Soft shapes and glows need less.
import type { Picture } from '../draw/kit'
import { brand, browserIcon, diamonds, siblings } from './brand'
import { categories } from './categories'
import { characters, portraits } from './characters'
import { onboarding, prompts, tutorial } from './help'
import { modes } from './modes'
import { online } from './online'
import {
  clownSpring,
  giftClosed,
  giftGlow,
  giftOpened,
  hand,
  imposterWins,
  playersWin,
} from './results'
import { scenes } from './scenes'
import { setup } from './setup'
import { shapes } from './shapes'

export interface Sized {
  readonly picture: Picture
  readonly pixels: number
}

/** The pictures of a set as files whose names begin with `path`, with one width for all or one for each. */
function files<Name extends string>(
  path: string,
  set: Readonly<Record<Name, Picture>>,
  pixels: number | Readonly<Record<Name, number>>,
): Record<string, Sized> {
  const names = Object.keys(set) as Name[]
  return Object.fromEntries(
    names.map((name) => [
      `${path}${name}.png`,
      { picture: set[name], pixels: typeof pixels === 'number' ? pixels : pixels[name] },
    ]),
  )
}

const images = 'assets/images/'

/** The parts of a scene, with `density` pixels for each of its points. */
function sceneFiles(scene: keyof typeof scenes, density: number): Record<string, Sized> {
  const parts: Readonly<Record<string, Picture>> = scenes[scene]
  return Object.fromEntries(
    Object.entries(parts).map(([name, picture]) => [
      `${images}scenes/${scene}-${name}.png`,
      { picture, pixels: Math.round(picture.width * density) },
    ]),
  )
}

export const pictures: Readonly<Record<string, Sized>> = {
  ...files(`${images}characters/character-`, characters, 936),
  ...files(`${images}character-portraits/character-`, portraits, 360),
  ...files(`${images}character-shapes/shape-`, shapes, 640),
  ...files(`${images}categories/category-`, categories, 294),
  ...files(`${images}modes/`, modes, {
    'mode-tile-classic': 474,
    'mode-tile-drawing': 474,
    'mode-tile-questions': 486,
    'mode-avatar-classic': 294,
    'mode-avatar-drawing': 294,
    'mode-avatar-questions': 294,
  }),
  ...files(
    `${images}results/`,
    {
      'char-players-win': playersWin,
      'char-imposter-win': imposterWins,
      hand,
      'clown-spring': clownSpring,
    },
    { 'char-players-win': 1000, 'char-imposter-win': 990, hand: 342, 'clown-spring': 860 },
  ),
  ...files(
    `${images}mystery-twist/`,
    { 'gift-closed': giftClosed, 'gift-opened': giftOpened, 'gift-glow': giftGlow },
    { 'gift-closed': 600, 'gift-opened': 810, 'gift-glow': 480 },
  ),
  ...sceneFiles('swipe-hand', 3.4),
  ...sceneFiles('gift', 2.4),
  [`${images}scenes/gift-glow.png`]: { picture: scenes.gift.glow, pixels: 367 },
  ...sceneFiles('drawing', 3.4),
  ...sceneFiles('suspense', 3.4),
  ...files(`${images}setup/`, setup, {
    friends: 1170,
    'friends-cheering': 1170,
  }),
  ...files(`${images}online/`, online, {
    'create-room': 480,
    'join-room': 480,
    'leave-breaks-room': 1220,
    'remove-player': 960,
    'camera-access': 960,
  }),
  ...files(`${images}onboarding/`, onboarding, {
    'onboarding-1': 1200,
    'onboarding-2': 1200,
    'onboarding-3-character': 1050,
    'onboarding-3-bubble': 660,
  }),
  ...files(`${images}tutorial/`, tutorial, {
    'tutorial1-cursor': 156,
    'tutorial2-char-classic': 398,
    'tutorial2-char-drawing': 398,
    'tutorial3-char-girl': 250,
    'tutorial3-char-guitar': 250,
    'tutorial3-char-vinyl': 250,
  }),
  ...files(images, prompts, {
    'how-to-play/star-card': 336,
    'rate-us/character-stars': 600,
    'update-app/illustration': 600,
  }),
  ...files(`${images}cross-promo/`, siblings, 330),
  // 56 x 88 points; React Native takes the file that fits the screen's density
  [`${images}checked-pattern.png`]: { picture: diamonds, pixels: 56 },
  [`${images}checked-pattern@2x.png`]: { picture: diamonds, pixels: 112 },
  [`${images}checked-pattern@3x.png`]: { picture: diamonds, pixels: 168 },
  ...files('assets/brand/', brand, {
    icon: 1024,
    'adaptive-icon': 1024,
    'splash-icon-android': 780,
  }),
  'public/splash.webp': { picture: brand['splash-icon-android'], pixels: 520 },
  'public/favicon.png': { picture: browserIcon, pixels: 96 },
  'public/apple-touch-icon.png': { picture: brand.icon, pixels: 180 },
  'public/icon-192.png': { picture: brand.icon, pixels: 192 },
  'public/icon-512.png': { picture: brand.icon, pixels: 512 },
}
