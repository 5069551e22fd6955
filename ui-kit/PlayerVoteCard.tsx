import { type ReactNode, useState } from 'react'
import { Image, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { getCharacterImageSource, getCharacterTheme, SHAPE_ASPECT_RATIO } from '@/core/characters'
import { colors, fonts, withAlpha } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { useVibration } from '@/services/vibration'
import { chosenState } from './chosenState'
import { FitText } from './FitText'
import { GradientView } from './GradientView'
import { nameLines } from './letters'
import { Pressable } from './Pressable'
import { Text } from './Text'
import { createStyles, useTheme } from './theme'
import { VoteCheckBadge } from './VoteCheckBadge'

/** Width of the drawing from which the card's measures are taken. */
const DRAWN_WIDTH = 313
export const VOTE_CARD_RATIO = DRAWN_WIDTH / 420
const PADDING = 8
/** In a low card name and figure give way; from its upper edge to the characters' chins it is so far. */
const LOW = { pillShare: 0.27, lowestPill: 32, toChin: 196 }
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
  /** For a card lower than its usual shape: there the head stands above the name. */
  height?: number
}

/** How large the name is, and the figure in points of the drawing, with the place where that begins. */
function measure(faceWidth: number, isPhone: boolean, height?: number) {
  const pillHeight = isPhone ? 52 : 64
  const unit = faceWidth / DRAWN_WIDTH
  if (height === undefined) return { pillHeight, unit, top: 34 * unit }
  const lowPill = Math.min(pillHeight, Math.max(LOW.lowestPill, height * LOW.pillShare))
  const lowUnit = Math.min(unit, (height - lowPill - PADDING) / LOW.toChin)
  return { pillHeight: lowPill, unit: lowUnit, top: 10 * lowUnit }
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
  height,
}: PlayerVoteCardProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const [faceWidth, setFaceWidth] = useState(0)
  const scale = useSharedValue(1)
  const motion = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }))
  const theme = getCharacterTheme(player.characterImageName)
  const { pillHeight, unit, top } = measure(faceWidth, isPhone, height)
  const inset = height ? 8 : 16
  const left = (faceWidth - DRAWN_WIDTH * unit) / 2
  const choose = () => {
    if (!onPress) return
    triggerVibration()
    onPress()
  }

  return (
    <Pressable
      role="button"
      aria-label={note ? `${player.name}, ${note}` : player.name}
      {...chosenState(isSelected)}
      // Stays enabled when chosen: a disabled card would lose the focus, and be read as unavailable.
      disabled={!onPress && !isSelected}
      onPress={choose}
      onPressIn={() => onPress && scale.set(withSpring(PRESSED_SCALE, PRESS_SPRING))}
      onPressOut={() => scale.set(withSpring(1, RELEASE_SPRING))}
      style={styles.touchArea}
    >
      <Animated.View style={motion}>
        <GradientView
          gradient={theme.gradient}
          style={[styles.face, height ? { height } : { aspectRatio: VOTE_CARD_RATIO }]}
          onLayout={(event) => setFaceWidth(event.nativeEvent.layout.width)}
        >
          {faceWidth > 0 && (
            // Ends behind the name: below it a figure's feet would look out.
            <View style={[styles.picture, { bottom: PADDING + pillHeight / 2 }]}>
              <Image
                source={theme.shape}
                resizeMode="contain"
                style={{
                  position: 'absolute',
                  top: top - 2 * unit,
                  left,
                  width: DRAWN_WIDTH * unit,
                  height: (DRAWN_WIDTH * unit) / SHAPE_ASPECT_RATIO,
                }}
              />
              <Image
                source={getCharacterImageSource(player.characterImageName)}
                resizeMode="contain"
                style={{
                  position: 'absolute',
                  top,
                  left: left + 38.7 * unit,
                  width: 235.6 * unit,
                  height: 290 * unit,
                }}
              />
            </View>
          )}
          <GradientView
            gradient={theme.namePillGradient}
            style={[styles.namePill, { minHeight: pillHeight, borderColor: theme.namePillBorder }]}
          >
            <FitText lines={nameLines()} minScale={0.45} style={styles.name}>
              {player.name}
            </FitText>
          </GradientView>
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
          {dimmed && <View style={styles.dimmer} />}
        </GradientView>
        <View style={[styles.ring, isSelected && styles.selectedRing]} />
        <View style={[styles.corner, { top: inset, end: inset }]}>
          <VoteCheckBadge size={isPhone ? 28 : 34} selected={isSelected} />
        </View>
        {badge && <View style={[styles.corner, { top: inset, start: inset }]}>{badge}</View>}
        {pill && (
          // Over the name of a low card it would hide the face.
          <View style={height ? [styles.corner, { top: inset, start: inset }] : styles.pill}>
            {pill}
          </View>
        )}
      </Animated.View>
    </Pressable>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  touchArea: { borderRadius: 35 },
  face: {
    width: '100%',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    padding: PADDING,
    borderRadius: 32,
  },
  picture: { position: 'absolute', top: 0, start: 0, end: 0, overflow: 'hidden' },
  namePill: {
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
  corner: { position: 'absolute', pointerEvents: 'none' },
  pill: {
    position: 'absolute',
    bottom: isPhone ? 54 : 66,
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
}))
