import { type ReactNode, useState } from 'react'
import { Image, Pressable, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { getCharacterImageSource, getCharacterTheme, SHAPE_ASPECT_RATIO } from '@/core/characters'
import { colors, fonts, withAlpha } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { useVibration } from '@/services/vibration'
import { chosenState } from './chosenState'
import { FitText } from './FitText'
import { GradientView } from './GradientView'
import { useChoice } from './ListUnderBar'
import { nameLines } from './letters'
import { Text } from './Text'
import { createStyles, useTheme } from './theme'
import { VoteCheckBadge } from './VoteCheckBadge'

/** Width of the drawing from which the card's measures are taken. */
const DRAWN_WIDTH = 313
export const VOTE_CARD_RATIO = DRAWN_WIDTH / 420
const PRESSED_SCALE = 0.95
const PRESS_SPRING = { damping: 22, stiffness: 230, mass: 1 }
const RELEASE_SPRING = { damping: 10, stiffness: 230, mass: 1 }

interface PlayerVoteCardProps {
  player: Pick<GamePlayer, 'name' | 'characterImageName'>
  isSelected: boolean
  /** Without it the card takes no touches. */
  onPress?: () => void
  /** What screen readers say after the name. */
  note?: string
  /** Stands in the top corner where lines begin. */
  badge?: ReactNode
  /** Stands over the name. */
  pill?: ReactNode
  subtitle?: string
  dimmed?: boolean
}

/** A player as a suspect: character, name, and a ring with a check mark when chosen. */
export function PlayerVoteCard({
  player,
  isSelected,
  onPress,
  badge,
  pill,
  subtitle,
  note = subtitle,
  dimmed = false,
}: PlayerVoteCardProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const [faceWidth, setFaceWidth] = useState(0)
  const scale = useSharedValue(1)
  const motion = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }))
  const theme = getCharacterTheme(player.characterImageName)
  const unit = faceWidth / DRAWN_WIDTH
  const choice = useChoice(isSelected, () => {
    if (!onPress) return
    triggerVibration()
    onPress()
  })

  return (
    <Pressable
      role="button"
      aria-label={note ? `${player.name}, ${note}` : player.name}
      {...chosenState(isSelected)}
      // Stays enabled when chosen: a disabled card would lose the focus, and be read as unavailable.
      disabled={!onPress && !isSelected}
      {...choice}
      onPressIn={() => onPress && scale.set(withSpring(PRESSED_SCALE, PRESS_SPRING))}
      onPressOut={() => scale.set(withSpring(1, RELEASE_SPRING))}
      style={styles.touchArea}
    >
      <Animated.View style={motion}>
        <GradientView
          gradient={theme.gradient}
          style={styles.face}
          onLayout={(event) => setFaceWidth(event.nativeEvent.layout.width)}
        >
          {faceWidth > 0 && (
            <>
              <Image
                source={theme.shape}
                resizeMode="contain"
                style={{
                  position: 'absolute',
                  top: 32 * unit,
                  left: 0,
                  width: faceWidth,
                  height: faceWidth / SHAPE_ASPECT_RATIO,
                }}
              />
              <Image
                source={getCharacterImageSource(player.characterImageName)}
                resizeMode="contain"
                style={{
                  position: 'absolute',
                  top: 34 * unit,
                  left: 38.7 * unit,
                  width: 235.6 * unit,
                  height: 290 * unit,
                }}
              />
            </>
          )}
          <GradientView
            gradient={theme.namePillGradient}
            style={[styles.namePill, { borderColor: theme.namePillBorder }]}
          >
            <FitText lines={nameLines()} minScale={0.45} style={styles.name}>
              {player.name}
            </FitText>
          </GradientView>
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
          {dimmed && <View style={styles.dimmer} />}
        </GradientView>
        <View style={[styles.ring, isSelected && styles.selectedRing]} />
        <View style={[styles.corner, { end: 16 }]}>
          <VoteCheckBadge size={isPhone ? 28 : 34} selected={isSelected} />
        </View>
        {badge && <View style={[styles.corner, { start: 16 }]}>{badge}</View>}
        {pill && <View style={styles.pill}>{pill}</View>}
      </Animated.View>
    </Pressable>
  )
}

const useStyles = createStyles(({ isPhone, isShort }) => ({
  touchArea: { borderRadius: 35 },
  face: {
    width: '100%',
    // A lower card shows less of the figure, and two rows of suspects at once.
    ...(isPhone && isShort ? { height: 134 } : { aspectRatio: VOTE_CARD_RATIO }),
    justifyContent: 'flex-end',
    overflow: 'hidden',
    padding: 8,
    borderRadius: 32,
  },
  namePill: {
    minHeight: isShort ? 40 : isPhone ? 52 : 64,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 32,
  },
  name: {
    color: colors.white,
    fontFamily: fonts.extraBold,
    fontSize: isPhone ? 18 : 22,
    letterSpacing: isPhone ? -0.54 : -0.66,
    textAlign: 'center',
  },
  subtitle: {
    marginTop: 4,
    color: withAlpha(colors.white, 0.8),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 12 : 14,
    textAlign: 'center',
  },
  dimmer: {
    position: 'absolute',
    inset: 0,
    backgroundColor: withAlpha(colors.violet975, 0.6),
  },
  ring: {
    position: 'absolute',
    inset: -3,
    borderWidth: 3,
    borderRadius: 35,
    borderColor: withAlpha(colors.white, 0.2),
    pointerEvents: 'none',
  },
  selectedRing: { inset: -4, borderWidth: 4, borderRadius: 36, borderColor: colors.white },
  corner: { position: 'absolute', top: 16, pointerEvents: 'none' },
  pill: {
    position: 'absolute',
    bottom: isPhone ? 54 : 66,
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
}))
