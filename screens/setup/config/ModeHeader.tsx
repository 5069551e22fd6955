import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { modeAvatarImages } from '@/core/artwork'
import type { GameMode } from '@/core/modes'
import { colors, fonts, withAlpha } from '@/core/palette'
import { shadow } from '@/ui-kit/shadow'
import { createStyles } from '@/ui-kit/theme'
import { HuggingText } from './HuggingText'

const TILE_COLORS: Readonly<Record<GameMode, string>> = {
  classic: colors.violet850,
  drawing: colors.blue580,
  questions: colors.purple690,
}
/** The pencil stands lower than the other avatars' heads. */
const DRAWING_OFFSET = 2.859

/** The mode that is being set up. */
export function ModeHeader({ mode }: { mode: GameMode }) {
  const { t } = useTranslation()
  const styles = useStyles()
  const title = t(`mode_selection.${mode}_title`)
  return (
    <View style={styles.header}>
      <View style={[styles.tile, { backgroundColor: TILE_COLORS[mode] }]}>
        <Image
          source={modeAvatarImages[mode]}
          resizeMode="contain"
          style={[styles.avatar, mode === 'drawing' && { top: DRAWING_OFFSET }]}
        />
      </View>
      <HuggingText
        key={title}
        role="heading"
        lines={title.includes(' ') ? 2 : 1}
        style={styles.title}
      >
        {title}
      </HuggingText>
    </View>
  )
}

const useStyles = createStyles(({ isPhone, isShort }) => {
  const tile = isShort ? 60 : isPhone ? 82 : 98
  const letters = isShort ? 28 : isPhone ? 34 : 40
  return {
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      marginHorizontal: isPhone ? 24 : 50,
      marginTop: isShort ? 0 : 8,
      marginBottom: isShort ? 0 : 12,
    },
    tile: {
      width: tile,
      height: tile,
      borderRadius: tile / 3.6,
      overflow: 'hidden',
      ...shadow(colors.black, 4, 6, 0.25),
    },
    avatar: { width: '100%', height: '100%' },
    title: {
      color: colors.white,
      fontFamily: fonts.title,
      fontSize: letters,
      lineHeight: letters + 4,
      textShadowColor: withAlpha(colors.black, 0.3),
      textShadowOffset: { width: 1, height: 3 },
      textShadowRadius: 1,
    },
  }
})
