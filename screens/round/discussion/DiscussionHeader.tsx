import { useTranslation } from 'react-i18next'
import { DrawingHeader, LOW_TIME_THRESHOLD } from './DrawingHeader'
import type { Discussion } from './useDiscussion'

export function DiscussionHeader({ discussion }: { discussion: Discussion }) {
  const { t } = useTranslation()
  const { mode, timeRemaining, isRunning, isPaused } = discussion
  return (
    <DrawingHeader
      heading={mode === 'drawing' ? t('mode_selection.drawing_title') : undefined}
      timeText={discussion.timeDisplayText}
      remainingSec={timeRemaining}
      totalSec={discussion.duration}
      running={isRunning && !isPaused}
      alert={timeRemaining <= LOW_TIME_THRESHOLD}
      onBack={discussion.askToLeave}
      onInfo={discussion.openHelp}
    />
  )
}
