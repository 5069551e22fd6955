import { Image, View } from 'react-native'
import { useTheme } from '@/ui-kit/theme'

const ASPECT_RATIO = 1170 / 731
/** Heads and shoulders. */
const SEEN_SHARE = 0.6
const GAP = 16

/** Five friends look in over the lower edge, where they have room enough not to touch a card. */
export function FriendsLookIn({ freeHeight }: { freeHeight: number }) {
  const { columnWidth: width } = useTheme()
  const height = width / ASPECT_RATIO
  const seenHeight = height * SEEN_SHARE
  if (freeHeight < seenHeight + GAP) return null
  return (
    <View
      style={{
        position: 'absolute',
        bottom: 0,
        width,
        height: seenHeight,
        alignSelf: 'center',
        overflow: 'hidden',
        pointerEvents: 'none',
      }}
    >
      <Image
        source={require('@/assets/images/setup/friends.png')}
        accessible={false}
        style={{ width, height }}
      />
    </View>
  )
}
