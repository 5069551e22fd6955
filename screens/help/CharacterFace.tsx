import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { type CharacterTheme, SHAPE_ASPECT_RATIO } from '@/core/characters'
import { GradientView } from '@/ui-kit/GradientView'

/** Width of a character's picture divided by its height. */
const PICTURE_ASPECT_RATIO = 0.8

interface CharacterFaceProps {
  theme: CharacterTheme
  source: ImageSourcePropType
  radius: number
  shapeTop: number
  shapeWidth: number
  /** The part of the card that the character may cover. */
  area: { readonly top: number; readonly height: number; readonly inset: number }
  characterWidth: number
  /** How far the picture sinks in its area. */
  characterDrop?: number
  children?: ReactNode
}

/** A drawn character card that fills its parent: the colors, the shape behind, the character. */
export function CharacterFace({
  theme,
  source,
  radius,
  shapeTop,
  shapeWidth,
  area,
  characterWidth,
  characterDrop = 0,
  children,
}: CharacterFaceProps) {
  return (
    <GradientView gradient={theme.gradient} style={[styles.face, { borderRadius: radius }]}>
      <Image
        source={theme.shape}
        resizeMode="contain"
        style={{
          position: 'absolute',
          top: shapeTop,
          alignSelf: 'center',
          width: shapeWidth,
          height: shapeWidth / SHAPE_ASPECT_RATIO,
        }}
      />
      <View
        style={[
          styles.area,
          { top: area.top, height: area.height, start: area.inset, end: area.inset },
        ]}
      >
        <Image
          source={source}
          resizeMode="contain"
          style={{
            width: characterWidth,
            height: characterWidth / PICTURE_ASPECT_RATIO,
            transform: [{ translateY: characterDrop }],
          }}
        />
      </View>
      {children}
    </GradientView>
  )
}

const styles = StyleSheet.create({
  face: { position: 'absolute', inset: 0, overflow: 'hidden' },
  area: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
})
