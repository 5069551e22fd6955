import { useEffect } from 'react'
import { View } from 'react-native'
import { getCharacterTheme } from '@/core/characters'
import { REVEAL_ACK_FALLBACK_MS, type RoomPlayer } from '@/core/onlineRoom'
import { colors, withAlpha } from '@/core/palette'
import { roleSeen, store, useAppDispatch, useAppSelector } from '@/core/store'
import { roundRoster } from '@/room-engine/rules/players'
import { CharacterBackground } from '@/screens/round/shared/reveal/CharacterBackground'
import { LiftAgain } from '@/screens/round/shared/reveal/LiftAgain'
import { PlayerOnCurtain } from '@/screens/round/shared/reveal/PlayerOnCurtain'
import { Secret } from '@/screens/round/shared/reveal/Secret'
import { SwipeUpHint } from '@/screens/round/shared/reveal/SwipeUpHint'
import { useCurtainReveal } from '@/screens/round/shared/reveal/useCurtainReveal'
import { useRevealMotion } from '@/screens/round/shared/reveal/useRevealMotion'
import { fetchRoundPictures } from '@/screens/round/shared/roundPictures'
import { TimerHeader } from '@/screens/round/shared/TimerHeader'
import { SecretRevealContent } from '@/ui-kit'
import { DraggableCurtain } from '@/ui-kit/DraggableCurtain'
import { Reachable } from '@/ui-kit/Reachable'
import { Stage } from '@/ui-kit/Stage'
import { TouchThrough } from '@/ui-kit/TouchThrough'
import { createStyles } from '@/ui-kit/theme'
import { useSyncedCountdown } from '../../actions/useSyncedCountdown'
import { CountdownRing } from '../../pieces/CountdownRing'
import { LeaveRoomButton } from '../../pieces/LeaveRoomButton'
import { ReadyArea } from './ReadyArea'
import { reportRoleSeen } from './reportRoleSeen'
import { revealDeadline, useOverdueReveal } from './useOverdueReveal'

interface RoleCurtainProps {
  me: RoomPlayer
  onLeave: () => void
}

/** The player's character on a curtain, and their role under it. */
export function RoleCurtain({ me, onLeave }: RoleCurtainProps) {
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const phase = useAppSelector((state) => state.room.phase)
  const role = useAppSelector((state) => state.room.myRole)
  // Whoever holds the curtain up until the round goes on goes with it.
  const curtain = useCurtainReveal(undefined, () => dispatch(roleSeen()))
  const { isRoleRevealed, withoutFinger } = curtain
  const { hintStyle, actionStyle } = useRevealMotion(isRoleRevealed)
  const deadline = revealDeadline(phase)
  const isOverdue = useOverdueReveal(isRoleRevealed ? undefined : deadline, () => {
    curtain.autoReveal()
    reportRoleSeen('timeout')
  })
  useEffect(() => {
    if (!isRoleRevealed) return
    const { players, round } = store.getState().room
    void fetchRoundPictures(roundRoster(players, round))
  }, [isRoleRevealed])
  const theme = getCharacterTheme(me.characterImageName)

  return (
    <View style={styles.screen}>
      <Stage>
        <Secret isOpen={withoutFinger.isHeldUp} onPress={withoutFinger.putDown}>
          {role && (
            <SecretRevealContent
              isImposter={role.isImposter}
              secretWord={role.secretWord ?? ''}
              hint={role.hint ?? ''}
            />
          )}
        </Secret>
        <DraggableCurtain
          panGesture={curtain.panGesture}
          curtainAnimatedStyle={curtain.curtainAnimatedStyle}
          backgroundColor={theme.colorHex}
          hemColor={theme.gradientEdge}
        >
          <CharacterBackground theme={theme} />
          <PlayerOnCurtain player={me} breathes={isRoleRevealed} />
          <SwipeUpHint
            active={!isRoleRevealed}
            trailing={deadline === undefined ? undefined : <TimeToLook deadline={deadline} />}
            style={hintStyle}
            onLiftWithoutFinger={withoutFinger.toggle}
          />
          <TouchThrough isActive={isRoleRevealed} style={[styles.ready, actionStyle]}>
            <Reachable when={isRoleRevealed} style={styles.readyColumn}>
              <LiftAgain
                ref={withoutFinger.handle}
                isUp={withoutFinger.isHeldUp}
                onPress={withoutFinger.toggle}
              />
              <ReadyArea
                isOverdue={isOverdue}
                shadowColor={theme.shadowHex}
                onReady={withoutFinger.putDown}
              />
            </Reachable>
          </TouchThrough>
        </DraggableCurtain>
        <TimerHeader>
          <LeaveRoomButton onPress={onLeave} color={colors.black} />
        </TimerHeader>
      </Stage>
    </View>
  )
}

/** Draws again every second, and nothing else with it. */
function TimeToLook({ deadline }: { deadline: number }) {
  const { timeRemaining } = useSyncedCountdown(deadline)
  return (
    // A button whose name changes every second would be read every second.
    <View aria-hidden>
      <CountdownRing
        secondsLeft={timeRemaining}
        totalSeconds={REVEAL_ACK_FALLBACK_MS / 1000}
        color={colors.white}
        trackColor={withAlpha(colors.white, 0.3)}
      />
    </View>
  )
}

const useStyles = createStyles(({ isShort, isLow }) => ({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.black },
  ready: { position: 'absolute', bottom: isLow ? 10 : isShort ? 26 : 50, start: 0, end: 0 },
  readyColumn: { alignItems: 'center' },
}))
