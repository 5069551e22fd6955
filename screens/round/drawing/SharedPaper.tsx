import { memo, useCallback, useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { colors } from '@/core/palette'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import type { Discussion } from '../discussion/useDiscussion'
import { DrawingCanvas, type DrawingCanvasHandle } from '../shared/drawing/DrawingCanvas'
import { DrawingToolbar, PALETTE } from '../shared/drawing/DrawingToolbar'
import { PauseOverlay } from '../shared/drawing/PauseOverlay'
import { StartToast } from '../shared/drawing/StartToast'
import { DrawingActions } from './DrawingActions'
import type { DrawingCounts } from './drawingCounts'
import { useDrawingAnimations } from './useDrawingAnimations'

type SharedPaperProps = Pick<
  Discussion,
  'isPaused' | 'isStopped' | 'showTimeUp' | 'isVoteOffered' | 'togglePause' | 'vote'
> & { starter: string; counts: DrawingCounts }

/** The paper with its tools. It isn't rendered with every second, so that no line ever waits. */
export const SharedPaper = memo(function SharedPaper({
  isPaused,
  isStopped,
  showTimeUp,
  isVoteOffered,
  togglePause,
  vote,
  starter,
  counts,
}: SharedPaperProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const canvas = useRef<DrawingCanvasHandle>(null)
  const [color, setColor] = useState<string>(PALETTE[0].ink)
  const { toastStyle, toolsStyle, buttonsStyle, playEntrance, dismissToast } =
    useDrawingAnimations()
  useEffect(playEntrance, [playEntrance])
  useAnnounced(`${t('drawing.starts', { name: starter })}. ${t('drawing.first_clue')}`)

  const hasBegun = useRef(false)
  const begin = useCallback(() => {
    if (!hasBegun.current) dismissToast()
    hasBegun.current = true
  }, [dismissToast])

  const pauseOrResume = () => {
    triggerVibration()
    togglePause()
  }

  return (
    <>
      <View style={styles.paper}>
        <DrawingCanvas
          ref={canvas}
          strokeColor={color}
          strokeWidth={isPhone ? 6 : 8}
          enabled={!isPaused && !showTimeUp}
          onDrawStart={begin}
          onStrokeEnd={counts.addStroke}
        />
        <StartToast name={starter} subtitle={t('drawing.first_clue')} style={toastStyle} />
        <PauseOverlay visible={isStopped} onResume={pauseOrResume} />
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
          counts.addUndo()
          canvas.current?.undo()
        }}
        onClear={() => {
          triggerVibration(HapticFeedbackType.Medium)
          counts.addClear()
          canvas.current?.clear()
        }}
      />
      <DrawingActions
        isPaused={isStopped}
        onPause={isVoteOffered ? undefined : pauseOrResume}
        onResume={pauseOrResume}
        onVote={vote}
        style={buttonsStyle}
      />
    </>
  )
})

const useStyles = createStyles(() => ({
  paper: { flex: 1, overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
}))
