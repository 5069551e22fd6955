import { memo } from 'react'
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'

const tile: ImageSourcePropType = require('@/assets/images/checked-pattern.png')

/** The faint diamonds over a background. */
export const CheckedPattern = memo(function CheckedPattern({ opacity }: { opacity: number }) {
  return <Image source={tile} resizeMode="repeat" style={[styles.fill, { opacity }]} />
})

const styles = StyleSheet.create({
  fill: { position: 'absolute', inset: 0, width: '100%', height: '100%' },
})
