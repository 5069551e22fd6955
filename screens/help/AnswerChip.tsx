import { useTranslation } from 'react-i18next'
import { type ImageSourcePropType, View } from 'react-native'
import type { CharacterTheme } from '@/core/characters'
import { colors, fonts, withAlpha } from '@/core/palette'
import type { TextKey } from '@/core/textKey'
import { FitText } from '@/ui-kit/FitText'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { VoteCheckBadge } from '@/ui-kit/VoteCheckBadge'
import { CharacterFace } from './CharacterFace'

interface AnswerChipProps {
  left: number
  top: number
  characterTheme: CharacterTheme
  source: ImageSourcePropType
  nameKey: TextKey
  nameColor: string
  answer: string
  selected?: boolean
}

/** A player and what they answered. */
export function AnswerChip({
  left,
  top,
  characterTheme,
  source,
  nameKey,
  nameColor,
  answer,
  selected = false,
}: AnswerChipProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <View style={[styles.chip, selected && styles.selected, { start: left, top }]}>
      <View style={styles.avatar}>
        <CharacterFace
          theme={characterTheme}
          source={source}
          radius={11}
          shapeTop={1}
          shapeWidth={32}
          area={{ top: 2, height: 30, inset: 0 }}
          characterWidth={36}
          characterDrop={9}
        />
      </View>
      <View style={styles.texts}>
        <FitText style={[styles.name, { color: nameColor }]}>{t(nameKey)}</FitText>
        <Text style={styles.answer}>{answer}</Text>
      </View>
      {selected && (
        <View style={styles.check}>
          <VoteCheckBadge size={19} selected fill={colors.red500} checkColor={colors.white} />
        </View>
      )}
    </View>
  )
}

const useStyles = createStyles(() => ({
  chip: {
    position: 'absolute',
    width: 96,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingHorizontal: 8,
    borderRadius: 19.8,
    borderWidth: 1,
    borderColor: withAlpha(colors.white, 0.08),
    backgroundColor: withAlpha(colors.white, 0.1),
  },
  selected: { width: 113, borderWidth: 2, borderColor: colors.white, paddingHorizontal: 7 },
  avatar: { width: 32, height: 32 },
  // Digits have no direction of their own: beside the avatar they keep clear of the check mark.
  texts: { flex: 1, alignItems: 'flex-start' },
  name: { fontFamily: fonts.semiBold, fontSize: 10, lineHeight: 13 },
  answer: { color: colors.white, fontFamily: fonts.bold, fontSize: 16, lineHeight: 20 },
  check: { position: 'absolute', top: 12, end: 6 },
}))
