import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { CharacterAvatar } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { nameLines } from '@/ui-kit/letters'
import { shadow } from '@/ui-kit/shadow'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'

const PADDING = 16
const LOW_PADDING = 10
const LOW_PORTRAIT = { width: 54, height: 60 }
/** The height that all else on the page takes. In a lower window the faces give way, so that the word can be read. */
const BESIDE_FACES = 486
const GAP = 8
const IN_A_ROW = 3

interface ResultsImposterCardProps {
  players: readonly GamePlayer[]
  accentColor: string
  shadowColor: string
  shadowOpacity: number
}

/** Names the imposters: a single one large, several side by side. */
export function ResultsImposterCard({
  players,
  accentColor,
  shadowColor,
  shadowOpacity,
}: ResultsImposterCardProps) {
  const { t } = useTranslation()
  const { isShort, isLow } = useTheme()
  const { height } = useStageSize()
  const styles = useStyles()
  const maxWidth = Math.max(LOW_PORTRAIT.width, height - BESIDE_FACES)
  const card = [
    styles.card,
    { backgroundColor: accentColor },
    shadow(shadowColor, 5, 12, shadowOpacity),
  ]
  const [single] = players
  if (single && players.length === 1) {
    return (
      <View style={[card, styles.row]}>
        <View style={styles.portrait}>
          <CharacterAvatar characterImageName={single.characterImageName} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.role}>{t('results.imposter_role')}</Text>
          <FitText lines={isShort ? 1 : nameLines()} minScale={0.45} style={styles.name}>
            {single.name}
          </FitText>
        </View>
      </View>
    )
  }
  return (
    <View style={card}>
      {!isLow && <Text style={styles.heading}>{t('results.imposters')}</Text>}
      <View style={styles.grid}>
        {players.map((player) => (
          <View key={player.id} style={styles.cell}>
            <View style={[styles.cellPortrait, { maxWidth }]}>
              <CharacterAvatar characterImageName={player.characterImageName} />
            </View>
            <FitText lines={nameLines()} minScale={0.7} style={styles.cellName}>
              {player.name}
            </FitText>
          </View>
        ))}
      </View>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone, isShort, isLow, contentWidth }) => ({
  card: {
    width: '100%',
    paddingHorizontal: PADDING,
    paddingVertical: isLow ? LOW_PADDING : PADDING,
    borderRadius: 36,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  portrait: isLow ? LOW_PORTRAIT : isShort ? { width: 72, height: 80 } : { width: 92, height: 102 },
  texts: { flex: 1, gap: 4 },
  role: {
    color: withAlpha(colors.white, 0.6),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 20 : 22,
  },
  name: { color: colors.white, fontFamily: fonts.extraBold, fontSize: isPhone ? 28 : 32 },
  heading: {
    marginBottom: 14,
    color: withAlpha(colors.white, 0.6),
    fontFamily: fonts.bold,
    fontSize: 14,
    letterSpacing: -0.4,
    textAlign: 'center',
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
  cell: {
    // Rounded down, or the last one of a full row may not fit.
    width: Math.floor((contentWidth - 2 * PADDING - (IN_A_ROW - 1) * GAP) / IN_A_ROW),
    alignItems: 'center',
    gap: isLow ? 4 : 12,
  },
  cellPortrait: isLow ? LOW_PORTRAIT : { width: '100%', aspectRatio: 31 / 34 },
  cellName: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: 14,
    letterSpacing: -0.4,
    textAlign: 'center',
  },
}))
