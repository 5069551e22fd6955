import { useCallback, useEffect, useRef } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { colors } from '@/core/palette'
import { hideLaunchScreen } from '@/platform/launchScreen'
import { splashPicture } from './splashPicture'

const PICTURE_SIZE = 260

/** Looks like the system's launch screen, which fades out onto it. */
export function AnimatedSplash() {
  const isHandedOver = useRef(false)

  const handOver = useCallback(() => {
    if (isHandedOver.current) return
    isHandedOver.current = true
    // Where there is no launch screen, nothing has to be hidden.
    hideLaunchScreen().catch(() => {})
  }, [])
  // A quick start may leave this picture before the phone tells that it is laid out.
  useEffect(() => handOver, [handOver])

  return (
    <View style={styles.page} onLayout={handOver}>
      <Image source={splashPicture} style={styles.picture} resizeMode="contain" />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
})
