import type { ComponentType } from 'react'
import type { TextKey } from '@/core/textKey'
import { TutorialClueGraphic } from './graphics/TutorialClueGraphic'
import { TutorialRevealRoleGraphic } from './graphics/TutorialRevealRoleGraphic'
import { TutorialVoteGraphic } from './graphics/TutorialVoteGraphic'

export interface TutorialSlide {
  readonly id: string
  /** Its text may mark words with `<hl>`. */
  readonly titleKey: TextKey
  readonly description: string
  readonly Graphic: ComponentType<{ active?: boolean }>
}

export const getTutorialSlides = (t: (key: TextKey) => string): readonly TutorialSlide[] => [
  {
    id: 'role',
    titleKey: 'tutorial.roles.title',
    description: t('tutorial.roles.subtitle'),
    Graphic: TutorialRevealRoleGraphic,
  },
  {
    id: 'clue',
    titleKey: 'tutorial.clues.title',
    description: t('tutorial.clues.subtitle'),
    Graphic: TutorialClueGraphic,
  },
  {
    id: 'vote',
    titleKey: 'tutorial.voting.title',
    description: t('tutorial.voting.subtitle'),
    Graphic: TutorialVoteGraphic,
  },
]
