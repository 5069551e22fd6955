import { useRef } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { colors } from '@/core/palette'
import { hideLaunchScreen } from '@/platform/launchScreen'

const PICTURE_SIZE = 260

/** Looks like the system's launch screen, which fades out onto it. */
export function AnimatedSplash() {
  const isLaidOut = useRef(false)

  function handOver() {
    if (isLaidOut.current) return
    isLaidOut.current = true
    // Where there is no launch screen, nothing has to be hidden.
    hideLaunchScreen().catch(() => {})
  }

  return (
    <View style={styles.page} onLayout={handOver}>
      <Image
        source={require('@/assets/brand/splash-icon-android.png')}
        style={styles.picture}
        resizeMode="contain"
      />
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
