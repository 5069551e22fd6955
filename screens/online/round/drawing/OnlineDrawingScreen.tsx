import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { AppScreen, PlovixLogo } from '@/ui-kit'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useLeaveRoom } from '../../actions/useLeaveRoom'
import { LeaveRoomButton } from '../../pieces/LeaveRoomButton'
import { RoomLoading } from '../../pieces/RoomLoading'
import { HelpButton } from '../HelpButton'
import { DrawingTurnPage } from './DrawingTurnPage'

/** One draws, the others watch the line grow. */
export function OnlineDrawingScreen() {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { requestLeave, leaveModal } = useLeaveRoom('drawing')
  const turn = useAppSelector((state) => state.room.drawingTurn)
  const isDrawingPhase = useAppSelector((state) => state.room.phase?.name === 'drawing')
  useKeepAwake()
  if (!turn) {
    // The drawing is over, and the next screen on its way.
    if (!isDrawingPhase) return null
    return (
      <RoomLoading background="dark" onLeave={requestLeave}>
        {leaveModal}
      </RoomLoading>
    )
  }
  return (
    <AppScreen background="dark">
      <View style={styles.header}>
        <LeaveRoomButton onPress={requestLeave} />
        <View style={styles.headerEnd}>
          <PlovixLogo width={isPhone ? 86 : 104} heading={t('mode_selection.drawing_title')} />
          <HelpButton mode="drawing" />
        </View>
      </View>
      <DrawingTurnPage turn={turn} />
      {leaveModal}
    </AppScreen>
  )
}

const useStyles = createStyles(({ headerHorizontalPadding, headerTopPadding }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: headerTopPadding,
    paddingBottom: 10,
    paddingHorizontal: headerHorizontalPadding,
  },
  headerEnd: { flexDirection: 'row', alignItems: 'center', gap: 14 },
}))
