import { neighbours } from '../shared/neighbours'
import { ExitGameModal } from './ExitGameModal'
import type { Discussion } from './useDiscussion'

/** The leave prompt and the rules, over any discussion. */
export function DiscussionSheets({ discussion }: { discussion: Discussion }) {
  const { HowToPlayModal } = neighbours
  const { sheet, mode, stay, leave, closeHelp } = discussion
  return (
    <>
      <ExitGameModal visible={sheet === 'exit'} onCancel={stay} onLeave={leave} />
      {HowToPlayModal && (
        <HowToPlayModal visible={sheet === 'help'} mode={mode} onClose={closeHelp} />
      )}
    </>
  )
}
