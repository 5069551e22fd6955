import { useState } from 'react'
import { View } from 'react-native'
import { AppScreen } from '@/ui-kit'
import { createStyles } from '@/ui-kit/theme'
import { DiscussionHeader } from '../discussion/DiscussionHeader'
import { DiscussionSheets } from '../discussion/DiscussionSheets'
import { useDiscussion } from '../discussion/useDiscussion'
import { duringRound } from '../duringRound'
import { countDrawing } from './drawingCounts'
import { SharedPaper } from './SharedPaper'

/** One paper for the whole group: the phone goes round, and everybody adds a line. */
export const DrawingScreen = duringRound(function Drawing() {
  const styles = useStyles()
  const [counts] = useState(countDrawing)
  const discussion = useDiscussion('drawing', counts.describe)
  return (
    <AppScreen background="dark">
      <View style={styles.column}>
        <DiscussionHeader discussion={discussion} />
        <SharedPaper
          isPaused={discussion.isPaused}
          isStopped={discussion.isStopped}
          showTimeUp={discussion.showTimeUp}
          isVoteOffered={discussion.isVoteOffered}
          togglePause={discussion.togglePause}
          vote={discussion.vote}
          starter={discussion.startingPlayerName}
          counts={counts}
        />
      </View>
      <DiscussionSheets discussion={discussion} />
    </AppScreen>
  )
})

const useStyles = createStyles(({ isPhone, isShort, headerTopPadding, horizontalPadding }) => ({
  column: {
    flex: 1,
    paddingTop: headerTopPadding,
    paddingBottom: isShort ? 24 : isPhone ? 50 : 60,
    paddingHorizontal: horizontalPadding,
  },
}))
