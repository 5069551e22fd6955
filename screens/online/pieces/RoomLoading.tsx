import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import type { BackgroundKey } from '@/core/backgrounds'
import { fonts } from '@/core/palette'
import { AppScreen } from '@/ui-kit'
import { createStyles } from '@/ui-kit/theme'
import { LeaveRoomButton } from './LeaveRoomButton'
import { WaitingDots } from './WaitingDots'

/** Most loads are over before anything has to be said. */
const APPEARS = FadeIn.delay(600).duration(200)

interface RoomLoadingProps {
  background?: BackgroundKey
  label?: string
  /** `requestLeave` of `useLeaveRoom`: nobody may be stuck while he waits. */
  onLeave: () => void
  /** `leaveModal` of `useLeaveRoom`. */
  children?: ReactNode
}

/** A screen whose data is still on its way, or whose player waits for the next round. */
export function RoomLoading({ background = 'main', label, onLeave, children }: RoomLoadingProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <AppScreen background={background}>
      <Animated.View entering={APPEARS} style={styles.page}>
        <View style={styles.header}>
          <LeaveRoomButton onPress={onLeave} />
        </View>
        <Text role="status" style={styles.label}>
          {label ?? t('online.loading_room')}
        </Text>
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
