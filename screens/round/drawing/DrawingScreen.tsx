import { useCallback, useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { colors } from '@/core/palette'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { AppScreen } from '@/ui-kit'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { DiscussionHeader } from '../discussion/DiscussionHeader'
import { DiscussionSheets } from '../discussion/DiscussionSheets'
import { useDiscussion } from '../discussion/useDiscussion'
import { duringRound } from '../shared/duringRound'
import { useIsShort } from '../shared/useIsShort'
import { DrawingActions } from './DrawingActions'
import { DrawingCanvas, type DrawingCanvasHandle } from './DrawingCanvas'
import { DrawingToolbar, PALETTE } from './DrawingToolbar'
import { PauseOverlay } from './PauseOverlay'
import { StartToast } from './StartToast'
import { useDrawingAnimations } from './useDrawingAnimations'

/** One paper for the whole group: the phone goes round, and everybody adds a line. */
export const DrawingScreen = duringRound(function Drawing() {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const isShort = useIsShort()
  const { triggerVibration } = useVibration()
  const canvas = useRef<DrawingCanvasHandle>(null)
  const [color, setColor] = useState<string>(PALETTE[0])
  const { count, countStroke, describe } = useDrawingCounts()
  const discussion = useDiscussion('drawing', describe)
  const { isPaused, isStopped, showTimeUp, isVoteOffered, togglePause } = discussion
  const { toastStyle, toolsStyle, buttonsStyle, playEntrance, dismissToast } =
    useDrawingAnimations()
  useEffect(playEntrance, [playEntrance])

  const hasBegun = useRef(false)
  const begin = useCallback(() => {
    if (!hasBegun.current) dismissToast()
    hasBegun.current = true
  }, [dismissToast])

  const togglePauseWithTick = () => {
    triggerVibration()
    togglePause()
  }

  return (
    <AppScreen background="dark">
      <View style={[styles.column, isShort && styles.shortColumn]}>
        <DiscussionHeader discussion={discussion} />
        <View style={styles.paper}>
          <DrawingCanvas
            ref={canvas}
            strokeColor={color}
            strokeWidth={isPhone ? 6 : 8}
            enabled={!isPaused && !showTimeUp}
            onDrawStart={begin}
            onStrokeEnd={countStroke}
          />
          <StartToast
            name={discussion.startingPlayerName}
            subtitle={t('drawing.first_clue')}
            style={toastStyle}
          />
          <PauseOverlay visible={isStopped} onResume={togglePauseWithTick} />
        </View>
        <DrawingToolbar
          color={color}
          disabled={isPaused || isVoteOffered}
          style={toolsStyle}
          onColorSelect={(picked) => {
            triggerVibration(HapticFeedbackType.Selection)
            setColor(picked)
          }}
          onUndo={() => {
            triggerVibration()
            count('undo_count')
            canvas.current?.undo()
          }}
          onClear={() => {
            triggerVibration(HapticFeedbackType.Medium)
            count('clear_count')
            canvas.current?.clear()
          }}
        />
        <DrawingActions
          isPaused={isStopped}
          onPause={isVoteOffered ? undefined : togglePauseWithTick}
          onResume={togglePauseWithTick}
          onVote={discussion.vote}
          style={buttonsStyle}
        />
      </View>
      <DiscussionSheets discussion={discussion} />
    </AppScreen>
  )
})

/** How the group has drawn, for the event that ends the drawing. */
function useDrawingCounts() {
  const counts = useRef({ strokes_drawn: 0, undo_count: 0, clear_count: 0 })
  const usedColors = useRef(new Set<string>())
  const count = useCallback((what: keyof typeof counts.current) => {
    counts.current[what]++
  }, [])
  const countStroke = useCallback(
    (color: string) => {
      count('strokes_drawn')
      usedColors.current.add(color)
    },
    [count],
  )
  const describe = () => ({ ...counts.current, colors_used: usedColors.current.size })
  return { count, countStroke, describe }
}

const useStyles = createStyles(({ isPhone, headerTopPadding, horizontalPadding }) => ({
  column: {
    flex: 1,
    paddingTop: headerTopPadding,
    paddingBottom: isPhone ? 50 : 60,
    paddingHorizontal: horizontalPadding,
  },
  shortColumn: { paddingBottom: 24 },
  paper: { flex: 1, overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
}))
