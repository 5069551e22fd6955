import { Image, type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { getCharacterImageSource, getCharacterTheme } from '@/core/characters'
import { fonts } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { FitText } from '@/ui-kit/FitText'
import { GradientView } from '@/ui-kit/GradientView'
import { Breathing } from '@/ui-kit/scenes/Idle'
import { createStyles } from '@/ui-kit/theme'

/** Sixteen letters fit the smallest phones. */
const LONGEST_NAME_SCALE = 0.5

interface PlayerOnCurtainProps {
  player: Pick<GamePlayer, 'name' | 'characterImageName'>
  /** Once nothing else moves on the curtain. */
  breathes: boolean
  /** Moves the character and the name together. */
  style?: StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>
  onNameLayout?: (event: LayoutChangeEvent) => void
}

/** Whose turn it is to look: their character, and their name in large letters. */
export function PlayerOnCurtain({ player, breathes, style, onNameLayout }: PlayerOnCurtainProps) {
  const styles = useStyles()
  const theme = getCharacterTheme(player.characterImageName)
  return (
    <Animated.View style={[styles.layer, style]}>
      <View style={styles.figure}>
        <Breathing active={breathes} style={styles.character}>
          <Image
            source={getCharacterImageSource(player.characterImageName)}
            accessible={false}
            resizeMode="contain"
            style={{ width: '100%', height: '100%' }}
          />
        </Breathing>
      </View>
      <View style={styles.nameRow} onLayout={onNameLayout}>
        <GradientView
          gradient={theme.namePillGradient}
          style={[styles.pill, { borderColor: theme.namePillBorder }]}
        >
          <FitText role="heading" minScale={LONGEST_NAME_SCALE} style={styles.name}>
            {player.name}
          </FitText>
        </GradientView>
      </View>
    </Animated.View>
  )
}

const useStyles = createStyles(({ colors, isPhone, isLow }) => ({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  figure: {
    position: 'absolute',
    top: isLow ? '6%' : '13%',
    width: '100%',
    height: isLow ? '26%' : '39.5%',
    alignItems: 'center',
  },
  character: { height: '100%', aspectRatio: 0.8125 },
  nameRow: {
    position: 'absolute',
    top: isLow ? '33%' : '55%',
    start: 0,
    end: 0,
    alignItems: 'center',
  },
  pill: {
    maxWidth: '90%',
    paddingVertical: 5,
    paddingHorizontal: 36,
    borderWidth: 1,
    borderRadius: 90,
  },
  name: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 36 : 40,
    lineHeight: isPhone ? 50 : 56,
    textAlign: 'center',
  },
}))
