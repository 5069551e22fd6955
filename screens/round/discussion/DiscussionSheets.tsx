import { memo } from 'react'
import { HowToPlayModal } from '../../help/HowToPlayModal'
import { ExitGameModal } from './ExitGameModal'
import type { Discussion } from './useDiscussion'

interface DiscussionSheetsProps {
  discussion: Discussion
}

/** The leave prompt and the rules, over any discussion. */
export const DiscussionSheets = memo(
  function DiscussionSheets({ discussion }: DiscussionSheetsProps) {
    const { sheet, mode, stay, leave, closeHelp } = discussion
    return (
      <>
        <ExitGameModal visible={sheet === 'exit'} onCancel={stay} onLeave={leave} />
        <HowToPlayModal visible={sheet === 'help'} mode={mode} onClose={closeHelp} />
      </>
    )
  },
  // The seconds that pass change nothing here.
  (before, next) => before.discussion.sheet === next.discussion.sheet,
)
