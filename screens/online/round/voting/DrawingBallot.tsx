import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { CANVAS_ASPECT, type StrokesByTurn } from '@/core/onlineRoom'
import { colors, fonts, withAlpha } from '@/core/palette'
import { DrawingCanvas } from '@/screens/round/shared/drawing/DrawingCanvas'
import { useBarHeight } from '@/ui-kit/BottomActionBar'
import { FitText } from '@/ui-kit/FitText'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { shadow } from '@/ui-kit/shadow'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { LobbyPlayerCard } from '../../players/LobbyPlayerCard'
import { type BallotProps, ballotStrokes, CLOSED_CARD_OPACITY } from './ballot'

const SIZES = {
  shortPhone: { card: 86, spaceBelow: 126 },
  phone: { card: 104, spaceBelow: 140 },
  tablet: { card: 124, spaceBelow: 215 },
}

const CARD_GAP = 14
/** What a narrow phone shows of the fourth player, or nobody would look for them. */
const PEEK = 12

function useSizes() {
  const { isTablet, isShort, isLow, columnWidth, horizontalPadding } = useTheme()
  const barHeight = useBarHeight()
  if (isTablet) return SIZES.tablet
  const { card, spaceBelow } = isShort ? SIZES.shortPhone : SIZES.phone
  const roomForThree = columnWidth - horizontalPadding - 3 * CARD_GAP - PEEK
  return {
    card: Math.min(card, roomForThree / 3),
    spaceBelow: isLow ? barHeight : spaceBelow,
  }
}

interface DrawingBallotProps extends BallotProps {
  strokes: StrokesByTurn
}

/** The drawing that gave the imposter away. Whoever is chosen lifts their lines out of it. */
export function DrawingBallot({
  title,
  roster,
  myUid,
  hostUid,
  selectedUid,
  sitsOut,
  onToggle,
  strokes,
}: DrawingBallotProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const sizes = useSizes()
  const [height, setHeight] = useState(0)
  const shownStrokes = useMemo(() => ballotStrokes(strokes, selectedUid), [strokes, selectedUid])
  const paper = { height, width: height / CANVAS_ASPECT }
  return (
    <View style={styles.column}>
      <View style={styles.top}>
        <View
          style={styles.drawing}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        >
          {height > 0 && (
            <>
              <View style={[styles.paper, styles.tiltedPaper, paper]} />
              <View style={[styles.paper, paper]}>
                <DrawingCanvas
                  readOnly
                  enabled={false}
                  strokeColor={colors.black}
                  strokeWidth={6}
                  remoteStrokes={shownStrokes}
                />
              </View>
            </>
          )}
        </View>
        <View style={styles.heading}>
          <FitText role="heading" style={styles.title}>
            {title}
          </FitText>
          <Text style={styles.hint}>{sitsOut ? '' : t('voting.ready')}</Text>
        </View>
      </View>
      <View>
        <ScrollView
          {...PASSED_BY_TAB_KEY}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {roster.map((player) => {
            const isMe = player.uid === myUid
            return (
              <View
                key={player.uid}
                style={[
                  styles.player,
                  { width: sizes.card, opacity: isMe || sitsOut ? CLOSED_CARD_OPACITY : 1 },
                ]}
              >
                <LobbyPlayerCard
                  player={player}
                  isYou={isMe}
                  isHost={player.uid === hostUid}
                  selected={sitsOut ? undefined : player.uid === selectedUid}
                  onSelect={onToggle}
                />
              </View>
            )
          })}
        </ScrollView>
      </View>
      <View style={{ flexGrow: 1, minHeight: sizes.spaceBelow }} />
    </View>
  )
}

const useStyles = createStyles(({ isPhone, isLow, horizontalPadding, headerTopPadding }) => ({
  // The paper is narrow enough to stand beside the way out of the room.
  column: { flex: 1, paddingTop: headerTopPadding },
  // On a phone on its side the title stands beside the paper.
  top: isLow
    ? {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        marginBottom: 4,
        marginHorizontal: 60,
      }
    : { display: 'contents' },
  drawing: {
    alignItems: 'center',
    justifyContent: 'center',
    ...(isLow
      ? { height: '100%', aspectRatio: 1 / CANVAS_ASPECT }
      : { flexShrink: 1, flexBasis: isPhone ? 300 : 460, minHeight: 120, marginBottom: 20 }),
  },
  paper: {
    position: 'absolute',
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: colors.white,
    ...shadow(colors.black, 4, 8, 0.25),
  },
  tiltedPaper: {
    backgroundColor: withAlpha(colors.white, 0.35),
    transform: [{ rotate: '-6deg' }],
  },
  heading: { flexShrink: isLow ? 1 : 0, paddingHorizontal: isLow ? 16 : horizontalPadding },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isLow ? 20 : isPhone ? 26 : 31,
    textAlign: 'center',
  },
  hint: {
    marginTop: isLow ? 0 : 4,
    marginBottom: isLow ? 0 : 10,
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isLow ? 12 : isPhone ? 14 : 16,
    lineHeight: isLow ? 15 : isPhone ? 18 : 21,
    textAlign: 'center',
  },
  row: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: CARD_GAP,
    paddingHorizontal: horizontalPadding,
  },
  // Badge and ring reach beyond the card. Safari cuts what reaches beyond a dimmed box.
  player: { paddingTop: 14 },
}))
