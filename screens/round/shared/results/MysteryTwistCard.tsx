import { useTranslation } from 'react-i18next'
import { View, type ViewStyle } from 'react-native'
import { MysteryTwistType } from '@/core/modes'
import { fonts, withAlpha } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { CharacterAvatar } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { LEFT_TO_RIGHT } from '@/ui-kit/leftToRight'
import { shadow } from '@/ui-kit/shadow'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'

/** A fan of three: later ones lie over earlier ones. */
const PLACES: readonly ViewStyle[] = [
  { left: 4, top: 2, transform: [{ rotate: '-10deg' }] },
  { right: 4, top: 0, transform: [{ rotate: '10deg' }] },
  { left: 31, top: 30 },
]

interface MysteryTwistCardProps {
  type: MysteryTwistType
  players: readonly GamePlayer[]
}

/** Says that everyone, or no one, was the imposter. */
export function MysteryTwistCard({ type, players }: MysteryTwistCardProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const hasAvatars = players.length >= PLACES.length
  return (
    <View style={styles.card}>
      {hasAvatars && (
        <View style={[styles.fan, LEFT_TO_RIGHT]}>
          {PLACES.map((place, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the places stay where they are.
            <View key={i} style={[styles.avatar, place]}>
              <CharacterAvatar
                characterImageName={players[i]?.characterImageName ?? ''}
                radius={12}
                borderWidth={0.5}
              />
            </View>
          ))}
        </View>
      )}
      <View style={[styles.texts, !hasAvatars && styles.centred]}>
        <Text style={styles.label}>{t('game_config.imposters')}</Text>
        <FitText minScale={0.6} style={styles.value}>
          {type === MysteryTwistType.AllImposters
            ? t('results.mystery_twist_everyone')
            : t('results.mystery_twist_no_one')}
        </FitText>
      </View>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  card: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 36,
    backgroundColor: colors.violet950,
    ...shadow(colors.black, 5, 12, 0.2),
  },
  // Pictures aren't mirrored, their arrangement neither.
  fan: { width: 110, height: 83, marginVertical: 10 },
  avatar: { position: 'absolute', width: 48, height: 53 },
  texts: { flex: 1, gap: 4 },
  centred: { alignItems: 'center' },
  label: {
    color: withAlpha(colors.white, 0.58),
    fontFamily: fonts.bold,
    fontSize: 14,
    lineHeight: 16,
    letterSpacing: -0.42,
  },
  value: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 28 : 32,
    lineHeight: isPhone ? 34 : 38,
    letterSpacing: -0.8,
  },
}))
