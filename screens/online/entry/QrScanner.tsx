import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, {
  FadeIn,
  FadeOut,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, withAlpha } from '@/core/palette'
import { QrCamera } from '@/platform/qrCamera'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { ModalCloseButton } from '@/ui-kit'
import { GradientButton } from '@/ui-kit/GradientButton'
import { createStyles } from '@/ui-kit/theme'
import { WaitingDots } from '../pieces/WaitingDots'
import type { ScannerCloseMethod } from './useScan'

const LEAVES = FadeOut.duration(250)
const COVER_LEAVES = FadeOut.duration(350)
const DOTS_APPEAR = FadeIn.delay(400)
const ACCEPTED = { duration: 200 }
const CORNERS = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const

interface QrScannerProps {
  /** Answers whether the text is what the player looks for. Nothing more is read after that. */
  onScanned: (payload: string) => boolean
  onClose: (method: ScannerCloseMethod) => void
}

/** The camera over the whole sheet. */
export function QrScanner({ onScanned, onClose }: QrScannerProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const { top, bottom } = useSafeAreaInsets()
  const { triggerVibration } = useVibration()
  const [isReady, setIsReady] = useState(false)
  const [isAccepted, setIsAccepted] = useState(false)
  const hasAccepted = useRef(false)

  function read(payload: string) {
    if (hasAccepted.current || !onScanned(payload)) return
    hasAccepted.current = true
    setIsAccepted(true)
    triggerVibration(HapticFeedbackType.Success)
  }
  return (
    <Animated.View exiting={LEAVES} style={styles.scanner}>
      <QrCamera onReady={() => setIsReady(true)} onCode={read} />
      {!isReady && (
        <Animated.View exiting={COVER_LEAVES} style={styles.cover}>
          <Animated.View entering={DOTS_APPEAR}>
            <WaitingDots size={6} />
          </Animated.View>
        </Animated.View>
      )}
      <Viewfinder isAccepted={isAccepted} />
      <ModalCloseButton
        top={top + 12}
        iconColor="white"
        backgroundColor={withAlpha(colors.black, 0.4)}
        onPress={() => onClose('close')}
      />
      <View style={[styles.foot, { bottom: bottom + 24 }]}>
        <View style={styles.button}>
          <GradientButton title={t('online.enter_code')} onPress={() => onClose('enter_code')} />
        </View>
      </View>
    </Animated.View>
  )
}

function Viewfinder({ isAccepted }: { isAccepted: boolean }) {
  const styles = useStyles()
  const accepted = useSharedValue(0)
  useEffect(() => {
    if (isAccepted) accepted.set(withTiming(1, ACCEPTED))
  }, [isAccepted, accepted])
  const growth = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.06 * accepted.get() }] }))
  const color = useAnimatedStyle(() => ({
    borderColor: interpolateColor(accepted.get(), [0, 1], [colors.white, colors.amber500]),
  }))
  return (
    <View style={styles.finderPlace}>
      <Animated.View style={[styles.finder, growth]}>
        {CORNERS.map((corner) => (
          <Animated.View key={corner} style={[styles.corner, styles[corner], color]} />
        ))}
      </Animated.View>
    </View>
  )
}

const EDGE = 8
const RADIUS = 40

const useStyles = createStyles(({ isPhone }) => ({
  scanner: { position: 'absolute', inset: 0, zIndex: 30, backgroundColor: colors.violet950 },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.violet950,
  },
  finderPlace: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 80,
    pointerEvents: 'none',
  },
  finder: { width: isPhone ? 250 : 320, height: isPhone ? 250 : 320 },
  corner: { position: 'absolute', width: 78, height: 78 },
  topLeft: {
    top: 0,
    left: 0,
    borderTopWidth: EDGE,
    borderLeftWidth: EDGE,
    borderTopLeftRadius: RADIUS,
  },
  topRight: {
    top: 0,
    right: 0,
    borderTopWidth: EDGE,
    borderRightWidth: EDGE,
    borderTopRightRadius: RADIUS,
  },
  bottomLeft: {
    bottom: 0,
    left: 0,
    borderBottomWidth: EDGE,
    borderLeftWidth: EDGE,
    borderBottomLeftRadius: RADIUS,
  },
  bottomRight: {
    bottom: 0,
    right: 0,
    borderBottomWidth: EDGE,
    borderRightWidth: EDGE,
    borderBottomRightRadius: RADIUS,
  },
  foot: { position: 'absolute', start: 24, end: 24, alignItems: 'center' },
  button: { width: '100%', maxWidth: 400 },
}))
