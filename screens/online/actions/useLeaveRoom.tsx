import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { MIN_PLAYERS } from '@/core/limits'
import type { PhaseName } from '@/core/onlineRoom'
import { fonts, withAlpha } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { PeopleIcon } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useBackKey } from '@/ui-kit/useBackKey'
import { leaveOnlineRoom } from '../flow/onlineNavigation'
import { ImageConfirmModal } from '../pieces/ImageConfirmModal'
import { leavePromptTexts, leavingEndsGame } from './leavePrompt'

const ENDS_GAME_PICTURE = {
  image: require('@/assets/images/online/leave-breaks-room.png'),
  imageLayout: {
    frameWidth: 266,
    frameHeight: 170,
    imageWidth: 339,
    imageHeight: 254,
    offsetX: -36,
    offsetY: -46,
  },
}
const LEAVE_PICTURE = { image: require('@/assets/images/online/remove-player.png') }
export const leavePictures = [LEAVE_PICTURE.image, ENDS_GAME_PICTURE.image]
const MESSAGE_MAX_WIDTH = 268

interface LeaveRoom {
  /** What the screen's leave button does. */
  readonly requestLeave: () => void
  /** Belongs into the screen; draws nothing until somebody wants to leave. */
  readonly leaveModal: ReactNode
  readonly isPrompting: boolean
}

/** The one way out of a room. The device's back key asks the same question as the leave button. */
export function useLeaveRoom(phase: PhaseName): LeaveRoom {
  const [isPrompting, setIsPrompting] = useState(false)

  function prompt(source: 'button' | 'back') {
    mixpanelService.logEvent('room_leave_prompted', { phase, source })
    setIsPrompting(true)
  }
  useBackKey(() => prompt('back'))

  return {
    requestLeave: () => prompt('button'),
    leaveModal: isPrompting && <LeavePrompt phase={phase} onStay={() => setIsPrompting(false)} />,
    isPrompting,
  }
}

function LeavePrompt({ phase, onStay }: { phase: PhaseName; onStay: () => void }) {
  const { t } = useTranslation()
  const room = useAppSelector((state) => state.room)
  const endsGame = leavingEndsGame(room, phase)
  const texts = leavePromptTexts(room, phase)
  return (
    <ImageConfirmModal
      visible
      {...(endsGame ? ENDS_GAME_PICTURE : LEAVE_PICTURE)}
      title={t(texts.title)}
      message={t(texts.message)}
      messageMaxWidth={MESSAGE_MAX_WIDTH}
      badge={endsGame && <PlayersRemaining count={MIN_PLAYERS - 1} />}
      primaryLabel={t('online.stay')}
      onPrimary={onStay}
      secondaryLabel={t(texts.leave)}
      onSecondary={() => {
        onStay()
        leaveOnlineRoom(phase, endsGame)
      }}
      onDismiss={onStay}
    />
  )
}

function PlayersRemaining({ count }: { count: number }) {
  const { t } = useTranslation()
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.badge}>
      <PeopleIcon size={isPhone ? 18 : 21} color={colors.red300} />
      <Text style={styles.badgeLabel}>{t('online.players_remaining', { count })}</Text>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 40,
    borderColor: colors.red300,
    backgroundColor: withAlpha(colors.red300, 0.15),
  },
  badgeLabel: {
    color: colors.red300,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 14 : 16,
  },
}))
