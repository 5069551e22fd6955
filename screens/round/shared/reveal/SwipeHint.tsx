import { View } from 'react-native'
import { ScenePlayer } from '@/ui-kit/scenes/ScenePlayer'
import { useRiveFocusGate } from '../useRiveFocusGate'

/** A hand that swipes up again and again. */
export function SwipeHint({ playing, size = 90 }: { playing: boolean; size?: number }) {
  const isOpen = useRiveFocusGate()
  const box = { width: size, height: size }
  return (
    <View style={box}>
      {isOpen && <ScenePlayer scene="swipe-hand" playing={playing} style={box} />}
    </View>
  )
}
