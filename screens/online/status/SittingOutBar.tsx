import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isPlayingPhase } from '@/core/onlineRoom'
import { fonts } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { isSittingOut } from '@/room-engine/rules/players'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'

/** Stands under every screen of a round that was dealt without this player. */
export function SittingOutBar() {
  const { t } = useTranslation()
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  const isShown = useAppSelector(({ room }) => {
    const phase = room.phase?.name ?? 'lobby'
    // While the others look at their roles, this player's whole screen says so.
    return isPlayingPhase(phase) && phase !== 'roleReveal' && isSittingOut(room.round, room.myUid)
  })
  const text = t('online.sitting_out')
  useAnnounced(isShown && text)
  if (!isShown) return null
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 12 }]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  bar: {
    alignItems: 'center',
    paddingTop: 12,
    paddingHorizontal: 24,
    backgroundColor: colors.violet950,
  },
  text: {
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 15 : 17,
    lineHeight: isPhone ? 20 : 24,
    textAlign: 'center',
  },
}))
