import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts } from '@/core/palette'
import { CrownIcon } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'

interface PlayerBadgeProps {
  isYou: boolean
  isHost: boolean
  /** The lower form for vote cards. */
  compact?: boolean
}

/** Marks the player's own card, and the host's with a crown. */
export function PlayerBadge({ isYou, isHost, compact = false }: PlayerBadgeProps) {
  const { t } = useTranslation()
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  if (!isYou && !isHost) return null
  return (
    <View style={[styles.badge, compact && styles.compact]}>
      {isHost && <CrownIcon size={isPhone ? 14 : 17} color={colors.amber500} />}
      <Text style={styles.label}>{t(isYou ? 'online.you' : 'online.host')}</Text>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 40,
    backgroundColor: colors.white,
  },
  compact: { paddingVertical: 2 },
  label: { color: colors.black, fontFamily: fonts.bold, fontSize: isPhone ? 12 : 14 },
}))
