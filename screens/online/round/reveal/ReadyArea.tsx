import { useTranslation } from 'react-i18next'
import Animated from 'react-native-reanimated'
import { colors, fonts } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { roomService } from '@/room-engine'
import { isHostAway, requiredRoundUids } from '@/room-engine/rules/players'
import { ChevronUpIcon, PrimaryButton } from '@/ui-kit'
import { UsersAltIcon } from '@/ui-kit/icons'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useRoomAction } from '../../actions/useRoomAction'
import { swapIn, swapOut } from '../../pieces/swap'
import { ProgressPill } from '../../players/ProgressPill'
import { reportRoleSeen } from './reportRoleSeen'

interface ReadyAreaProps {
  /** The role was shown without the player's doing: there is nothing left to confirm. */
  isOverdue: boolean
  shadowColor: string
  onReady: () => void
}

/** Once a player has looked they say so, and then see for whom the round still waits. */
export function ReadyArea({ isOverdue, shadowColor, onReady }: ReadyAreaProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const { isShort } = useTheme()
  const { players, round, myUid, myRole, meta } = useAppSelector((state) => state.room)
  const { run, pending, offline } = useRoomAction()

  if (myUid && round?.revealAcks[myUid]) {
    const required = requiredRoundUids(players, round)
    const ready = required.filter((uid) => round.revealAcks[uid]).length
    return (
      <Animated.View entering={swapIn}>
        <ProgressPill
          icon={UsersAltIcon}
          label={
            ready === required.length && isHostAway(meta, players)
              ? t('online.waiting_for_host')
              : t('online.players_ready', { ready, total: required.length })
          }
        />
      </Animated.View>
    )
  }
  if (isOverdue) return null

  const confirm = async () => {
    if (!myRole) return
    const result = await run('acknowledge_role', () => roomService.acknowledgeRole())
    if (result !== 'done') return
    reportRoleSeen('ready')
    onReady()
  }
  return (
    <Animated.View exiting={swapOut} style={[styles.block, isShort && styles.lowBlock]}>
      <Text style={styles.warning}>{t('online.dont_show_anyone')}</Text>
      <PrimaryButton
        title={t('online.im_ready')}
        variant="black"
        shadowColor={shadowColor}
        loading={pending}
        disabled={pending || offline}
        onPress={confirm}
      />
      <ChevronUpIcon size={20} color={colors.black} />
    </Animated.View>
  )
}

const useStyles = createStyles(({ isPhone, isLow }) => ({
  block: { alignItems: 'center', gap: 20 },
  // Else it would reach the name above.
  lowBlock: { gap: isLow ? 6 : 10 },
  warning: {
    color: colors.black,
    fontFamily: fonts.title,
    fontSize: isPhone ? 20 : 24,
    textAlign: 'center',
  },
}))
