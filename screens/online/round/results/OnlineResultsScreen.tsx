import { useNavigation } from 'expo-router'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { resultsDismissed, useAppDispatch, useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { roomService } from '@/room-engine'
import { activePlayers, canStartGame } from '@/room-engine/rules/players'
import { ResultsPage } from '@/screens/round/shared/results/ResultsPage'
import { RESULTS_BUTTON_VARIANT } from '@/screens/round/shared/results/ResultsReveal'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { PrimaryButton } from '@/ui-kit'
import { ArrowClockwiseIcon } from '@/ui-kit/icons'
import type { PrimaryButtonVariant } from '@/ui-kit/PrimaryButton'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useLeaveRoom } from '../../actions/useLeaveRoom'
import { useRoomAction } from '../../actions/useRoomAction'
import { finishOnlineGameSetup, restartOnlineGameSetup } from '../../flow/onlineNavigation'
import { LeaveRoomButton } from '../../pieces/LeaveRoomButton'
import { RoomLoading } from '../../pieces/RoomLoading'
import { useFinishedRound } from './useFinishedRound'
import { useOnlineResults } from './useOnlineResults'

/** Every phone tells how the round ended; the host's leads on to the next one. */
export function OnlineResultsScreen() {
  const styles = useStyles()
  const { isShort, headerTopPadding } = useTheme()
  const { top } = useSafeAreaInsets()
  const { requestLeave, leaveModal } = useLeaveRoom('results')
  const isHost = useAppSelector((state) => state.room.isHost)
  const results = useOnlineResults()
  useKeepAwake()
  useFinishedRound(results)
  if (!results.ready) return <RoomLoading onLeave={requestLeave}>{leaveModal}</RoomLoading>

  const variant = RESULTS_BUTTON_VARIANT[results.background]
  return (
    <ResultsPage
      hasHeader
      results={results}
      action={
        isHost ? (
          <PlayAgain variant={variant} roundNumber={results.roundNumber} />
        ) : (
          <BackToLobby variant={variant} />
        )
      }
    >
      <View style={[styles.leave, { top: isShort ? top + 12 : headerTopPadding }]}>
        <LeaveRoomButton onPress={requestLeave} />
      </View>
      {leaveModal}
    </ResultsPage>
  )
}

interface WayOnProps {
  variant: PrimaryButtonVariant
}

/**
 * The host sets up the next round while everybody returns to the lobby. With too few for one the host waits
 * there, too: its door is open, for newcomers and for who has left.
 */
function PlayAgain({ variant, roundNumber }: WayOnProps & { roundNumber: number }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const onlineStack = useNavigation<Parameters<typeof restartOnlineGameSetup>[0]>()
  const players = useAppSelector((state) => state.room.players)
  const { run, pending, offline } = useRoomAction()

  const playAgain = async () => {
    const result = await run('play_again', () => {
      if (canStartGame(players)) restartOnlineGameSetup(onlineStack)
      return roomService.backToLobby()
    })
    // The room still shows its results, and so does the host again.
    if (result === 'failed') finishOnlineGameSetup()
    if (result !== 'done') return
    mixpanelService.logEvent('online_play_again', {
      round_number: roundNumber,
      players_count: activePlayers(players).length,
    })
  }
  return (
    <PrimaryButton
      title={t('online.play_again')}
      variant={variant}
      trailingIcon={<ArrowClockwiseIcon size={24} color={colors.violet900} />}
      loading={pending}
      disabled={pending || offline}
      onPress={playAgain}
    />
  )
}

function BackToLobby({ variant }: WayOnProps) {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  return (
    <PrimaryButton
      title={t('online.back_to_lobby')}
      variant={variant}
      onPress={() => dispatch(resultsDismissed())}
    />
  )
}

const useStyles = createStyles(({ headerHorizontalPadding }) => ({
  leave: { position: 'absolute', start: headerHorizontalPadding },
}))
