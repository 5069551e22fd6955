import { memo, useEffect, useMemo, useState } from 'react'
import { Image, View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { resultImages } from '@/core/artwork'
import { fonts, withAlpha } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { CharacterAvatar } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { GradientView } from '@/ui-kit/GradientView'
import { LEFT_TO_RIGHT } from '@/ui-kit/leftToRight'
import { createStyles, useTheme } from '@/ui-kit/theme'

const TILE_GAP = 10
/** Points a second. */
const SCROLL_SPEED = 60

const SHINE_MARGIN = 80
const SHINE_PASS = { duration: 1000, easing: Easing.inOut(Easing.ease) }
const SHINE_REST_MS = 1500
const AT_ONCE = { duration: 0 }

/** Measures of the hands as they were drawn, on a card 327 wide. */
const DRAWN_CARD = 327
const HAND = { width: 56.55, ratio: 28 / 57, lift: 15 / 28, inset: 70 }

interface SuspectStripProps {
  players: readonly GamePlayer[]
  /** While false everything stands still. */
  moving: boolean
}

/** Everybody passes by on a card that two gloves hold up. */
export function SuspectStrip({ players, moving }: SuspectStripProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const [cardWidth, setCardWidth] = useState(0)
  const tileWidth = isPhone ? 92 : 118
  const loopLength = players.length * (tileWidth + TILE_GAP)
  const scroll = useScroll(loopLength, moving)
  const shine = useShine(cardWidth, moving)
  const tiles = useMemo(
    () => repeat(players, loopLength > 0 ? 1 + Math.ceil(cardWidth / loopLength) : 0),
    [players, cardWidth, loopLength],
  )

  return (
    <View>
      <View
        aria-hidden
        style={[styles.card, LEFT_TO_RIGHT]}
        onLayout={({ nativeEvent }) => setCardWidth(nativeEvent.layout.width)}
      >
        <Animated.View style={[styles.row, scroll]}>
          {tiles.map(({ key, player }) => (
            <PlayerTile key={key} player={player} width={tileWidth} />
          ))}
        </Animated.View>
        <Animated.View style={[styles.shine, shine]}>
          <GradientView gradient={SHINE} style={styles.shineLight} />
        </Animated.View>
      </View>
      {cardWidth > 0 && <Hands cardWidth={cardWidth} />}
    </View>
  )
}

/** The same players again and again: enough to fill the card while the first row scrolls away. */
function repeat(players: readonly GamePlayer[], times: number) {
  return Array.from({ length: times }, (_, round) =>
    players.map((player) => ({ key: `${round}-${player.id}`, player })),
  ).flat()
}

function useScroll(loopLength: number, moving: boolean) {
  const still = useReducedMotion()
  const scrollX = useSharedValue(0)
  useEffect(() => {
    if (!moving || still || loopLength === 0) return
    const pass = { duration: (loopLength / SCROLL_SPEED) * 1000, easing: Easing.linear }
    scrollX.set(0)
    scrollX.set(withRepeat(withTiming(-loopLength, pass), -1))
    return () => cancelAnimation(scrollX)
  }, [scrollX, loopLength, moving, still])
  return useAnimatedStyle(() => ({ transform: [{ translateX: scrollX.get() }] }))
}

function useShine(cardWidth: number, moving: boolean) {
  const still = useReducedMotion()
  const shineX = useSharedValue(-SHINE_MARGIN)
  useEffect(() => {
    if (!moving || still || cardWidth === 0) return
    shineX.set(-SHINE_MARGIN)
    shineX.set(
      withRepeat(
        withSequence(
          withTiming(cardWidth + SHINE_MARGIN, SHINE_PASS),
          withTiming(-SHINE_MARGIN, AT_ONCE),
          withDelay(SHINE_REST_MS, withTiming(-SHINE_MARGIN, AT_ONCE)),
        ),
        -1,
      ),
    )
    return () => cancelAnimation(shineX)
  }, [shineX, cardWidth, moving, still])
  return useAnimatedStyle(() => ({
    transform: [{ translateX: shineX.get() }, { rotate: '18deg' }],
  }))
}

/** Twenty of them move at once: none is drawn twice. */
const PlayerTile = memo(({ player, width }: { player: GamePlayer; width: number }) => {
  const styles = useStyles()
  return (
    <View style={[styles.tile, { width }]}>
      <View style={{ width, height: (width * 51) / 46 }}>
        <CharacterAvatar characterImageName={player.characterImageName} />
      </View>
      <FitText lines={2} style={styles.name}>
        {player.name}
      </FitText>
    </View>
  )
})

function Hands({ cardWidth }: { cardWidth: number }) {
  const styles = useStyles()
  const scale = cardWidth / DRAWN_CARD
  const width = HAND.width * scale
  const height = width * HAND.ratio
  const hand = { width, height, top: -height * HAND.lift }
  const inset = HAND.inset * scale
  const picture = { source: resultImages.hand, accessible: false, resizeMode: 'contain' } as const
  return (
    <>
      <Image {...picture} style={[styles.hand, hand, { left: inset }]} />
      <Image
        {...picture}
        style={[styles.hand, hand, { right: inset, transform: [{ scaleX: -1 }] }]}
      />
    </>
  )
}

const SHINE = {
  colors: [withAlpha('#ffffff', 0), withAlpha('#ffffff', 0.25), withAlpha('#ffffff', 0)],
  direction: 'right',
} as const

const useStyles = createStyles(({ colors, isPhone }) => ({
  card: {
    overflow: 'hidden',
    padding: 16,
    borderRadius: 36,
    backgroundColor: colors.violet750,
  },
  row: { flexDirection: 'row' },
  tile: { alignItems: 'center', gap: 12, marginRight: TILE_GAP },
  name: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 14 : 17,
    lineHeight: isPhone ? 16 : 20,
    textAlign: 'center',
  },
  shine: {
    position: 'absolute',
    top: -60,
    bottom: -60,
    left: 0,
    width: 60,
    pointerEvents: 'none',
  },
  shineLight: { flex: 1 },
  hand: { position: 'absolute' },
}))
