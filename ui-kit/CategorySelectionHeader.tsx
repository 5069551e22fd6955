import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { shareApp } from '@/services/share'
import { BackButton, RulesButton } from './HeaderButtons'
import { IconButton } from './IconButton'
import { PeopleIcon } from './icons'
import { PlayersCountPill } from './PlayersCountPill'
import { PlovixLogo } from './PlovixLogo'
import { Pressable } from './Pressable'
import { useStageSize } from './stageSize'
import { TouchSlop } from './TouchSlop'
import { createStyles, useTheme } from './theme'

const LOGO_SLOP = 10
/** On narrower screens the word-mark makes room for the number of players. */
const NARROW_BELOW = 360

interface CategorySelectionHeaderProps {
  onBackPress: () => void
  onInfoPress: () => void
  /** Given in online rooms only. */
  playersCount?: number
}

/** The head of the menu of modes and categories. A tap on the word-mark shares the game. */
export function CategorySelectionHeader({
  onBackPress,
  onInfoPress,
  playersCount,
}: CategorySelectionHeaderProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const isOnline = playersCount !== undefined
  const isTight = useStageSize().width < NARROW_BELOW && isOnline
  const peopleSize = isPhone ? 30 : 33
  const toPlayers = { 'aria-label': t('player_setup.title'), onPress: onBackPress }
  return (
    <View style={styles.header}>
      <View style={styles.logoLayer}>
        <Pressable
          role="button"
          aria-label="Plovix"
          hitSlop={LOGO_SLOP}
          onPress={() => shareApp('logo')}
        >
          <TouchSlop size={LOGO_SLOP} />
          <PlovixLogo width={isTight ? 80 : isPhone ? 100 : 120} />
        </Pressable>
      </View>
      <View style={styles.startGroup}>
        {isOnline ? (
          <>
            <BackButton {...toPlayers} />
            <PlayersCountPill count={playersCount} />
          </>
        ) : (
          <IconButton {...toPlayers} edge="start" iconWidth={peopleSize}>
            <PeopleIcon size={peopleSize} />
          </IconButton>
        )}
      </View>
      <RulesButton onPress={onInfoPress} />
    </View>
  )
}

const useStyles = createStyles(({ headerHorizontalPadding, headerTopPadding }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: headerTopPadding,
    paddingBottom: 6,
    paddingHorizontal: headerHorizontalPadding,
  },
  logoLayer: {
    position: 'absolute',
    top: headerTopPadding,
    bottom: 6,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  startGroup: { flexDirection: 'row', alignItems: 'center', gap: 8 },
}))
