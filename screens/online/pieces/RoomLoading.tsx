import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import type { BackgroundKey } from '@/core/backgrounds'
import { fonts } from '@/core/palette'
import { AppScreen } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { useHeldFor } from '@/ui-kit/useHeldFor'
import { LeaveRoomButton } from './LeaveRoomButton'
import { WaitingDots } from './WaitingDots'

/** Most loads are over before anything has to be said. */
const APPEARS_AFTER_MS = 600
const APPEARS = FadeIn.delay(APPEARS_AFTER_MS).duration(200)

interface RoomLoadingProps {
  background?: BackgroundKey
  label?: string
  /** `requestLeave` of `useLeaveRoom`: nobody may be stuck while they wait. */
  onLeave: () => void
  /** `leaveModal` of `useLeaveRoom`. */
  children?: ReactNode
}

/** A screen whose data is still on its way, or whose player waits for the next round. */
export function RoomLoading({
  background = 'main',
  label: given,
  onLeave,
  children,
}: RoomLoadingProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const label = given ?? t('online.loading_room')
  useAnnounced(useHeldFor(label, APPEARS_AFTER_MS) && label)
  return (
    <AppScreen background={background}>
      <Animated.View entering={APPEARS} style={styles.page}>
        <View style={styles.header}>
          <LeaveRoomButton onPress={onLeave} />
        </View>
        <Text style={styles.label}>{label}</Text>
        <WaitingDots />
      </Animated.View>
      {children}
    </AppScreen>
  )
}

const useStyles = createStyles(
  ({ colors, isPhone, headerTopPadding, headerHorizontalPadding }) => ({
    page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
    header: { position: 'absolute', top: headerTopPadding, start: headerHorizontalPadding },
    label: {
      marginHorizontal: 32,
      color: colors.white,
      fontFamily: fonts.bold,
      fontSize: isPhone ? 15 : 17,
      textAlign: 'center',
    },
  }),
)
