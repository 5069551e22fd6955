import { View } from 'react-native'
import { fonts } from '@/core/palette'
import { UsersAltIcon } from './icons'
import { Text } from './Text'
import { createStyles, useTheme } from './theme'

/** How many players a room has. */
export function PlayersCountPill({ count }: { count: number }) {
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.pill}>
      <UsersAltIcon size={isPhone ? 18 : 22} color={colors.black} />
      <Text style={styles.count}>{count}</Text>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: isPhone ? 5 : 7,
    paddingHorizontal: isPhone ? 12 : 16,
    borderRadius: 70,
    backgroundColor: colors.white,
  },
  count: {
    color: colors.black,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 14 : 16,
    lineHeight: isPhone ? 16 : 18,
    fontVariant: ['tabular-nums'],
  },
}))
