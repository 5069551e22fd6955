import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { PrimaryButton, TimerActions } from '@/ui-kit'
import { TimerBottom } from '../shared/discussion/TimerScreen'
import type { Discussion } from './useDiscussion'

interface DiscussionActionsProps {
  discussion: Discussion
  /** When the time is up they go from sight. Else they stay, switched off. */
  vanish?: boolean
}

/** Pause and vote; the vote alone for a group that has come back to a discussion that is over. */
export function DiscussionActions({ discussion, vanish = false }: DiscussionActionsProps) {
  const { t } = useTranslation()
  const { isStopped, showTimeUp, isVoteOffered, togglePause, vote } = discussion
  const areUnseen = vanish && showTimeUp
  return (
    <TimerBottom>
      {isVoteOffered ? (
        <PrimaryButton variant="whiteOutline" title={t('common.vote')} onPress={vote} />
      ) : (
        <View style={areUnseen && styles.unseen}>
          <TimerActions
            isPaused={isStopped}
            onTogglePause={areUnseen ? ignoreKey : togglePause}
            onVote={areUnseen ? ignoreKey : vote}
            disabled={showTimeUp && !vanish}
          />
        </View>
      )}
    </TimerBottom>
  )
}

/** Enter still presses the button that has the focus. */
const ignoreKey = () => {}

const styles = StyleSheet.create({
  // Neither taken away nor disabled: without the focus, a screen reader would read the old screen again before
  // the ballot.
  unseen: { opacity: 0, pointerEvents: 'none' },
})
