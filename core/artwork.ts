import type { ImageSourcePropType } from 'react-native'
import type { GameMode } from './modes'

type ImageTable<Key extends string> = Readonly<Record<Key, ImageSourcePropType>>

/** Tiles of the mode choice. */
export const modeTileImages: ImageTable<GameMode> = {
  classic: require('@/assets/images/modes/mode-tile-classic.png'),
  drawing: require('@/assets/images/modes/mode-tile-drawing.png'),
  questions: require('@/assets/images/modes/mode-tile-questions.png'),
}

/** The mode's picture at the head of its settings. */
export const modeAvatarImages: ImageTable<GameMode> = {
  classic: require('@/assets/images/modes/mode-avatar-classic.png'),
  drawing: require('@/assets/images/modes/mode-avatar-drawing.png'),
  questions: require('@/assets/images/modes/mode-avatar-questions.png'),
}

export const resultImages: ImageTable<
  'charPlayersWin' | 'charImposterWin' | 'hand' | 'clownSpring'
> = {
  charPlayersWin: require('@/assets/images/results/char-players-win.png'),
  charImposterWin: require('@/assets/images/results/char-imposter-win.png'),
  hand: require('@/assets/images/results/hand.png'),
  clownSpring: require('@/assets/images/results/clown-spring.png'),
}
