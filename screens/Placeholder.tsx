import { StyleSheet, Text, View } from 'react-native'
import { colors } from '@/core/palette'

/** A page whose screen doesn't exist yet. */
export function Placeholder({ name }: { name: string }) {
  return (
    <View style={styles.page}>
      <Text style={styles.name}>{name}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.violet900,
  },
  name: { color: colors.white, fontFamily: 'PaytoneOne-Regular', fontSize: 24 },
})

export const placeholder = (name: string) => () => <Placeholder name={name} />
