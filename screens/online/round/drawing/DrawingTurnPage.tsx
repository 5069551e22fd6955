import { useEffect, useMemo, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { type DrawingTurn, MAX_PATH_SVG_LENGTH, MAX_TURN_PATHS } from '@/core/onlineRoom'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { roomService } from '@/room-engine'
import { flattenDrawingStrokes } from '@/room-engine/rules/drawingTurns'
import { isSittingOut } from '@/room-engine/rules/players'
import {
  DrawingCanvas,
  type DrawingCanvasHandle,
} from '@/screens/round/shared/drawing/DrawingCanvas'
import { PALETTE } from '@/screens/round/shared/drawing/DrawingToolbar'
import { PauseOverlay } from '@/screens/round/shared/drawing/PauseOverlay'
import { StartToast, useStartToast } from '@/screens/round/shared/drawing/StartToast'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { PrimaryButton, TimerActions } from '@/ui-kit'
import { NewButtons } from '@/ui-kit/NewButtons'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useLatest } from '@/ui-kit/useLatest'
import { useIsTimeUp } from '../../actions/useSyncedCountdown'
import type { SubmitTrigger } from './DrawerTurn'
import { paperSize } from './paperSize'
import { TurnCountdown } from './TurnCountdown'
import { TurnTools } from './TurnTools'
import { useDrawerTurn } from './useDrawerTurn'
import { useHostControls } from './useHostControls'
import { useLowLayout } from './useLowLayout'
import { useWatchedDrawing } from './useWatchedDrawing'

/** The paper in one player's turn: they have the tools, everybody else watches. */
export function DrawingTurnPage({ turn }: { turn: DrawingTurn }) {
  const { t } = useTranslation()
  const { isPhone, isShort } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const { players, myUid, isHost, drawingStrokes } = useAppSelector((state) => state.room)
  const isTimeUp = useIsTimeUp(turn.endsAt, turn.pausedAt)
  const { toastStyle, playToast, dismissToast } = useStartToast()
  const host = useHostControls(turn)
  const offline = useAppSelector((state) => state.room.reconnecting)
  const sitsOut = useAppSelector(({ room }) => isSittingOut(room.round, room.myUid))
  const canvas = useRef<DrawingCanvasHandle>(null)
  const [color, setColor] = useState<string>(PALETTE[0].ink)
  const [area, setArea] = useState({ width: 0, height: 0 })

  const isMyTurn = turn.uid === myUid
  const isPaused = turn.pausedAt !== undefined
  const drawerName = players[turn.uid]?.name ?? ''
  const { drawer, paths, restored, submission } = useDrawerTurn(turn.index)
  const { watchedPaths, live } = useWatchedDrawing(turn, isMyTurn, dismissToast)
  const strokes = useMemo(() => {
    const ofThisTurn = restored > 0 ? paths.slice(0, restored) : watchedPaths
    return flattenDrawingStrokes(drawingStrokes, ofThisTurn, turn.index, turn.uid)
  }, [drawingStrokes, paths, restored, watchedPaths, turn.index, turn.uid])
  const isAtLimit = paths.length >= MAX_TURN_PATHS
  const isLocked = isTimeUp || submission !== 'open'
  const low = useLowLayout(area.height)
  const paper = low ? low.paper : paperSize(area, isPhone ? 90 : 120)

  const submit = (trigger: SubmitTrigger) =>
    drawer.submit(trigger, () => canvas.current?.takeLiveStroke())
  const latestSubmit = useLatest(submit)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for every turn
  useEffect(() => {
    canvas.current?.clear()
    if (isMyTurn) triggerVibration(HapticFeedbackType.Medium)
    if (turn.index === 0) playToast()
  }, [turn.index])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed turn is another chance
  useEffect(() => {
    if (isMyTurn && isTimeUp) latestSubmit.current('time_up')
  }, [isMyTurn, isTimeUp, turn])

  return (
    <View style={[styles.page, low?.page]}>
      <View style={[styles.banner, low?.banner]}>
        {/* On a short phone the paper is too narrow for the texts. */}
        <View style={{ width: isPhone ? '100%' : (paper?.width ?? '100%') }}>
          <TurnCountdown turn={turn} isMyTurn={isMyTurn} />
        </View>
      </View>
      <View
        style={[styles.area, low?.area]}
        onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}
      >
        {paper && (
          <>
            <View style={[styles.paper, paper]}>
              <DrawingCanvas
                ref={canvas}
                strokeColor={color}
                strokeWidth={isPhone ? 6 : 8}
                enabled={isMyTurn && !isLocked && !isAtLimit && !isPaused}
                remoteStrokes={strokes}
                {...live}
                remoteLivePath={isMyTurn ? undefined : live.remoteLivePath}
                onDrawStart={dismissToast}
                onStrokeCommit={drawer.add}
                onLiveChange={publishLiveStroke}
                maxSvgLength={MAX_PATH_SVG_LENGTH}
              />
              {isMyTurn && isAtLimit && (
                <Text style={styles.limit}>{t('online.max_strokes_reached')}</Text>
              )}
              {turn.index === 0 && (
                <StartToast
                  name={drawerName}
                  subtitle={t('online.draw_one_line_hint')}
                  style={toastStyle}
                />
              )}
              <PauseOverlay visible={isPaused} onResume={isHost ? host.togglePause : undefined} />
            </View>
            {/* On a short phone the paper is too narrow for the colors. */}
            <View style={[{ width: isPhone ? area.width : paper.width }, low?.tools]}>
              <TurnTools
                isMyTurn={isMyTurn}
                isPaused={isPaused}
                isLocked={isLocked}
                color={color}
                onColorSelect={setColor}
                onUndo={() => {
                  canvas.current?.undo()
                  drawer.undo()
                }}
                onClear={() => {
                  canvas.current?.clear()
                  drawer.clear()
                }}
              />
            </View>
          </>
        )}
      </View>
      {(isHost || !sitsOut) && (
        <View style={[styles.actions, isShort && styles.lowActions, low?.actions]}>
          {isMyTurn && (
            <NewButtons key={turn.index}>
              <PrimaryButton
                title={t('online.done_drawing')}
                variant="whiteOutline"
                size="small"
                width={isPhone ? 251 : 308}
                loading={submission === 'pending'}
                disabled={submission !== 'open' || offline || isPaused}
                onPress={() => submit('done')}
              />
            </NewButtons>
          )}
          {!isMyTurn && isHost && (
            <TimerActions
              isPaused={isPaused}
              onTogglePause={host.togglePause}
              onVote={host.endDrawing}
              disabled={host.pending}
            />
          )}
        </View>
      )}
    </View>
  )
}

const publishLiveStroke = (svg: string, color: string, width: number) =>
  roomService.publishLiveStroke({ svg, color, width })

const useStyles = createStyles(({ isPhone, horizontalPadding }) => ({
  page: { flex: 1 },
  banner: { alignItems: 'center', marginBottom: 12, marginHorizontal: horizontalPadding },
  area: { flex: 1, alignItems: 'center', marginHorizontal: horizontalPadding },
  paper: { overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
  limit: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    overflow: 'hidden',
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 20,
    color: colors.white,
    backgroundColor: withAlpha(colors.violet980, 0.7),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 13 : 15,
    textAlign: 'center',
    pointerEvents: 'none',
  },
  actions: {
    height: isPhone ? 72 : 80,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: isPhone ? 40 : 60,
  },
  lowActions: { marginBottom: 12 },
}))
