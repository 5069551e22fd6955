import type { GameMode } from '@/core/modes'
import type { TextKey } from '@/core/textKey'

interface Step {
  readonly titleKey: TextKey
  readonly descriptionKey: TextKey
}

export const HOW_TO_PLAY_STEPS: Readonly<Record<GameMode, readonly [Step, Step, Step]>> = {
  classic: [
    {
      titleKey: 'modals.how_to_play.step1_title',
      descriptionKey: 'modals.how_to_play.classic.step1_desc',
    },
    {
      titleKey: 'modals.how_to_play.step2_title',
      descriptionKey: 'modals.how_to_play.classic.step2_desc',
    },
    {
      titleKey: 'modals.how_to_play.step3_title',
      descriptionKey: 'modals.how_to_play.classic.step3_desc',
    },
  ],
  drawing: [
    {
      titleKey: 'modals.how_to_play.step1_title',
      descriptionKey: 'modals.how_to_play.drawing.step1_desc',
    },
    {
      titleKey: 'modals.how_to_play.step2_title',
      descriptionKey: 'modals.how_to_play.drawing.step2_desc',
    },
    {
      titleKey: 'modals.how_to_play.step3_title',
      descriptionKey: 'modals.how_to_play.drawing.step3_desc',
    },
  ],
  questions: [
    {
      titleKey: 'modals.how_to_play.questions.step1_title',
      descriptionKey: 'modals.how_to_play.questions.step1_desc',
    },
    {
      titleKey: 'modals.how_to_play.questions.step2_title',
      descriptionKey: 'modals.how_to_play.questions.step2_desc',
    },
    {
      titleKey: 'modals.how_to_play.questions.step3_title',
      descriptionKey: 'modals.how_to_play.questions.step3_desc',
    },
  ],
}
