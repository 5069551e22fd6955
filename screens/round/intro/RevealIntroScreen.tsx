import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { fonts } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { toGamePlayers } from '@/room-engine/rules/roles'
import { navigateToResults } from '@/services/navigation'
import { AppScreen } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { ScenePlayer } from '@/ui-kit/scenes/ScenePlayer'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useBackKey } from '@/ui-kit/useBackKey'
import { duringRound } from '../duringRound'
import { useRiveFocusGate } from '../shared/useRiveFocusGate'
import { ProgressDots } from './ProgressDots'
import { SuspectStrip } from './SuspectStrip'

// Fades stay where things don't move, and the wait keeps its length.
const always = ReduceMotion.Never
const FADE_IN_AFTER_MS = 200
const FADE_IN = { duration: 500, reduceMotion: always }
const CARD_LEAVES_AFTER_MS = 3300
const CARD_LEAVES = { duration: 200, easing: Easing.bezier(0.5, 0, 0.5, 1), reduceMotion: always }

/** Everybody holds their breath between the vote and the truth. */
export function RevealIntroScreen() {
  const { online } = useLocalSearchParams<{ online?: string }>()
  return online === 'true' ? <OnlineIntro /> : <LocalIntro />
}

const LocalIntro = duringRound(() => {
  const players = useAppSelector((state) => state.game.players)
  return <RevealIntro players={players} onComplete={navigateToResults} />
})

function OnlineIntro() {
  // Back would lead to a screen of the round that is over. The results have a way out.
  useBackKey(() => {})
  const { code } = useLocalSearchParams<{ code?: string }>()
  const inRoom = useAppSelector((state) => state.room.players)
  const players = useMemo(() => toGamePlayers(inRoom), [inRoom])
  // The code stays in the address: whoever loads the page again comes back to their room.
  const openResults = () => router.replace({ pathname: '/online/results', params: { code } })
  return <RevealIntro players={players} onComplete={openResults} />
}

interface RevealIntroProps {
  players: readonly GamePlayer[]
  onComplete: () => void
}

function RevealIntro({ players, onComplete }: RevealIntroProps) {
  useKeepAwake()
  const { t } = useTranslation()
  const { isLow } = useTheme()
  const title = t('reveal_intro.moment_of_truth')
  const styles = useStyles()
  const { top, bottom } = useSafeAreaInsets()
  const isOpen = useRiveFocusGate()
  const { contentStyle, cardStyle } = useIntroMotion()
  return (
    <AppScreen background="dark">
      <Animated.View
        style={[styles.column, { paddingTop: top + 16, paddingBottom: bottom + 16 }, contentStyle]}
      >
        <FitText role="heading" lines={2} style={styles.title}>
          {isLow ? title.replace('\n', ' ') : title}
        </FitText>
        <ProgressDots onComplete={onComplete} />
        <Animated.View style={[styles.group, cardStyle]}>
          <View style={styles.character}>
            {isOpen && <ScenePlayer scene="suspense" style={styles.scene} />}
          </View>
          <SuspectStrip players={players} moving={isOpen} />
        </Animated.View>
      </Animated.View>
    </AppScreen>
  )
}

function useIntroMotion() {
  const fade = useSharedValue(0)
  const cardExit = useSharedValue(0)
  useEffect(() => {
    fade.set(withDelay(FADE_IN_AFTER_MS, withTiming(1, FADE_IN), always))
    cardExit.set(withDelay(CARD_LEAVES_AFTER_MS, withTiming(1, CARD_LEAVES), always))
  }, [fade, cardExit])
  const contentStyle = useAnimatedStyle(() => ({ opacity: fade.get() }))
  const cardStyle = useAnimatedStyle(() => ({
    opacity: 1 - cardExit.get(),
    transform: [{ scale: 1 - 0.2 * cardExit.get() }],
  }))
  return { contentStyle, cardStyle }
}

const useStyles = createStyles(({ colors, isPhone, isShort, isLow, horizontalPadding }) => ({
  column: { flex: 1, alignItems: 'center', paddingHorizontal: horizontalPadding },
  title: {
    maxWidth: '100%',
    marginTop: isLow ? 0 : isShort ? 8 : 40,
    marginBottom: isLow ? 4 : isShort ? 16 : 32,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isLow ? 28 : isPhone ? 48 : 64,
    lineHeight: isLow ? 32 : isPhone ? 54 : 72,
    textAlign: 'center',
  },
  group: {
    // In a low window, in the middle of what the title leaves free.
    ...(isShort ? { flex: 1, justifyContent: 'center' } : { marginTop: 64 }),
    width: '100%',
    maxWidth: isPhone ? 327 : 402,
  },
  character: {
    alignSelf: 'center',
    width: isPhone ? 148 : 176,
    height: isLow ? 96 : isPhone ? 140 : 167,
  },
  scene: { width: '100%', height: '100%' },
}))
