import { useState } from 'react'
import { Image, View } from 'react-native'
import { getCharacterImageSource, getCharacterTheme } from '@/core/characters'
import { colors } from '@/core/palette'
import { getCharacterPortrait } from './characterPortraits'
import { GradientView } from './GradientView'
import { createStyles } from './theme'

/** Up to this width a whole figure would be a speck: head and shoulders fill the frame instead. */
const PORTRAIT_MAX_WIDTH = 120
/** Width of a portrait divided by its height; longer than any frame, which cuts it. */
const PORTRAIT_ASPECT_RATIO = 0.82

interface CharacterAvatarProps {
  characterImageName: string
  radius?: number
  borderWidth?: number
}

/** A character in a rounded frame that fills its parent. */
export function CharacterAvatar({
  characterImageName,
  radius = 24,
  borderWidth = 1,
}: CharacterAvatarProps) {
  const styles = useStyles()
  const [isPortrait, setIsPortrait] = useState(true)
  const theme = getCharacterTheme(characterImageName)
  return (
    <View
      style={styles.frame}
      onLayout={(event) => setIsPortrait(event.nativeEvent.layout.width <= PORTRAIT_MAX_WIDTH)}
    >
      <GradientView gradient={theme.gradient} style={[styles.clip, { borderRadius: radius }]}>
        <Image source={theme.shape} resizeMode="contain" style={styles.shape} />
        <View style={isPortrait ? styles.portrait : styles.figure}>
          <Image
            source={
              isPortrait
                ? getCharacterPortrait(characterImageName)
                : getCharacterImageSource(characterImageName)
            }
            resizeMode="contain"
            style={styles.character}
          />
        </View>
      </GradientView>
      <View
        style={[
          styles.ring,
          { inset: -borderWidth, borderWidth, borderRadius: radius + borderWidth },
        ]}
      />
    </View>
  )
}

const useStyles = createStyles(() => ({
  frame: { width: '100%', height: '100%' },
  clip: { width: '100%', height: '100%', overflow: 'hidden' },
  shape: { position: 'absolute', top: '7%', left: 0, width: '100%', height: '86%' },
  portrait: {
    position: 'absolute',
    top: 0,
    width: '100%',
    aspectRatio: PORTRAIT_ASPECT_RATIO,
  },
  figure: { position: 'absolute', top: '5%', left: '5%', width: '90%', height: '90%' },
  character: { width: '100%', height: '100%' },
  ring: { position: 'absolute', borderColor: colors.white, pointerEvents: 'none' },
}))
