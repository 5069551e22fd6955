import { DrawingHeader, LOW_TIME_THRESHOLD } from './DrawingHeader'
import type { Discussion } from './useDiscussion'

export function DiscussionHeader({ discussion }: { discussion: Discussion }) {
  const { timeRemaining, isRunning, isPaused } = discussion
  return (
    <DrawingHeader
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
