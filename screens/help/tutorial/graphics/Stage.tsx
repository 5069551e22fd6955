import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { type ColorToken, colors, withAlpha } from '@/core/palette'
import { Directed } from '@/ui-kit/Directed'
import { GradientView } from '@/ui-kit/GradientView'
import { useStageSize } from '@/ui-kit/stageSize'

const GLOW = `radial-gradient(ellipse 42.5% 36% at 50% 50%, ${[
  [0.8, 10],
  [0.3, 60],
  [0.1, 85],
  [0, 100],
]
  .map(([opacity = 0, percent]) => `${withAlpha(colors.pink800, opacity)} ${percent}%`)
  .join(', ')})`
const GLOW_OVERHANG = 50
/** The cards need this width; on narrower phones the whole picture shrinks. */
const FULL_SIZE_WIDTH = 350
const FULL_HEIGHT = 260
const LEAST_HEIGHT = 116
/** What the words, the dots and the button take of the screen. */
const ROOM_FOR_WORDS = 290

/** In a low window the picture leaves the words their room. */
export function useTutorialStageHeight() {
  const { height } = useStageSize()
  return Math.min(FULL_HEIGHT, Math.max(LEAST_HEIGHT, height - ROOM_FOR_WORDS))
}

/** Where the pictures of the tutorial stand: the same way round in every language. */
export function TutorialStage({ children }: { children: ReactNode }) {
  const { width } = useStageSize()
  const scale = Math.min(useTutorialStageHeight() / FULL_HEIGHT, width / FULL_SIZE_WIDTH)
  return (
    <Directed direction="ltr" aria-hidden style={[styles.stage, { transform: [{ scale }] }]}>
      <View style={styles.glow}>
        <TutorialGlow width={375} height={170} />
      </View>
      {children}
    </Directed>
  )
}

export function CardStage({ children }: { children: ReactNode }) {
  return <View style={styles.cards}>{children}</View>
}

export function TutorialGlow({ width, height }: { width: number; height: number }) {
  return (
    <GradientView
      gradient={GLOW}
      style={{
        width: width + 2 * GLOW_OVERHANG,
        height: height + 2 * GLOW_OVERHANG,
        margin: -GLOW_OVERHANG,
        opacity: 0.6,
      }}
    />
  )
}

interface GlowLayer {
  readonly color: ColorToken
  readonly width: number
  readonly opacity: number
  /** Below 0 the outline lies outside the box. */
  readonly inset: number
}

interface GlowBorderProps {
  layers: readonly GlowLayer[]
  radius: number
  style: AnimatedStyle<ViewStyle>
}

/** An outline that shines: thin and bright within, wide and faint around. */
export function GlowBorder({ layers, radius, style }: GlowBorderProps) {
  return (
    <Animated.View style={[styles.border, style]}>
      {layers.map(({ color, width, opacity, inset }) => (
        <View
          key={inset}
          style={{
            position: 'absolute',
            inset,
            borderRadius: radius - inset,
            borderWidth: width,
            borderColor: colors[color],
            opacity,
          }}
        />
      ))}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  stage: {
    width: '100%',
    height: FULL_HEIGHT,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  glow: { position: 'absolute', top: 14 },
  cards: { position: 'absolute', top: 41, width: 327, height: 188.8 },
  border: { position: 'absolute', inset: 0, pointerEvents: 'none' },
})
