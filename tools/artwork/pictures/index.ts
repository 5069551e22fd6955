// Every picture of the game by its file name, with its width in pixels: three times the largest size it is shown at (on a phone, if it fills the screen).
import { brand, diamonds, siblings } from './brand'
import { categories } from './categories'
import { characters } from './characters'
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
import { setup } from './setup'
import { shapes } from './shapes'

const folder = (path, set, pixels) =>
  Object.fromEntries(
    Object.entries(set).map(([name, picture]) => [
      path + name,
      { picture, pixels: typeof pixels === 'number' ? pixels : pixels[name] },
    ]),
  )

export const pictures = {
  ...folder('images/characters/character-', characters, 936),
  ...folder('images/character-shapes/shape-', shapes, 1290),
  ...folder('images/categories/category-', categories, 294),
  ...folder('images/modes/', modes, {
    'mode-tile-classic': 474,
    'mode-tile-drawing': 474,
    'mode-tile-questions': 486,
    'mode-avatar-classic': 294,
    'mode-avatar-drawing': 294,
    'mode-avatar-questions': 294,
  }),
  'images/results/char-players-win': { picture: playersWin, pixels: 1000 },
  'images/results/char-imposter-win': { picture: imposterWins, pixels: 990 },
  'images/results/hand': { picture: hand, pixels: 342 },
  'images/results/clown-spring': { picture: clownSpring, pixels: 860 },
  'images/mystery-twist/gift-closed': { picture: giftClosed, pixels: 600 },
  'images/mystery-twist/gift-opened': { picture: giftOpened, pixels: 810 },
  'images/mystery-twist/gift-glow': { picture: giftGlow, pixels: 480 },
  ...folder('images/setup/', setup, { friends: 1170, 'friends-cheering': 1170, 'swipe-hand': 330 }),
  ...folder('images/online/', online, {
    'create-room': 480,
    'join-room': 480,
    'leave-breaks-room': 1220,
    'remove-player': 960,
    'camera-access': 960,
  }),
  ...folder('images/onboarding/', onboarding, {
    'onboarding-1': 1200,
    'onboarding-2': 1200,
    'onboarding-3-character': 1050,
    'onboarding-3-bubble': 660,
  }),
  ...folder('images/tutorial/', tutorial, {
    'tutorial1-cursor': 156,
    'tutorial2-char-classic': 398,
    'tutorial2-char-drawing': 398,
    'tutorial3-char-girl': 250,
    'tutorial3-char-guitar': 250,
    'tutorial3-char-vinyl': 250,
  }),
  ...folder('images/', prompts, {
    'how-to-play/star-card': 336,
    'rate-us/character-stars': 600,
    'update-app/illustration': 600,
  }),
  ...folder('images/cross-promo/', siblings, 330),
  // 56 x 88 points; React Native takes the file that fits the screen's density
  'images/checked-pattern': { picture: diamonds, pixels: 56 },
  'images/checked-pattern@2x': { picture: diamonds, pixels: 112 },
  'images/checked-pattern@3x': { picture: diamonds, pixels: 168 },
  ...folder('brand/', brand, { icon: 1024, 'adaptive-icon': 1024, 'splash-icon-android': 780 }),
}
