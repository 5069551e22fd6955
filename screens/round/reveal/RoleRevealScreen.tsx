import { Redirect, useLocalSearchParams } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, View } from 'react-native'
import { getCharacterTheme } from '@/core/characters'
import { MonetizationStorage } from '@/core/deviceStorage'
import type { GamePlayer } from '@/core/players'
import { useKeepAwake } from '@/platform/keepAwake'
import { ChevronUpIcon, SecretRevealContent } from '@/ui-kit'
import { DraggableCurtain } from '@/ui-kit/DraggableCurtain'
import { BackButton, RulesButton } from '@/ui-kit/HeaderButtons'
import { Reachable } from '@/ui-kit/Reachable'
import { Stage } from '@/ui-kit/Stage'
import { TouchArea } from '@/ui-kit/TouchArea'
import { TouchThrough } from '@/ui-kit/TouchThrough'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { HowToPlayModal } from '../../help/HowToPlayModal'
import { duringRound } from '../duringRound'
import { CharacterBackground } from '../shared/reveal/CharacterBackground'
import { LiftAgain } from '../shared/reveal/LiftAgain'
import { PlayerOnCurtain } from '../shared/reveal/PlayerOnCurtain'
import { Secret } from '../shared/reveal/Secret'
import { SwipeUpHint } from '../shared/reveal/SwipeUpHint'
import { useCurtainReveal } from '../shared/reveal/useCurtainReveal'
import { useRevealMotion } from '../shared/reveal/useRevealMotion'
import { TimerHeader } from '../shared/TimerHeader'
import { AnswerForm } from './AnswerForm'
import { PassOn } from './PassOn'
import { QuestionRevealContent } from './QuestionRevealContent'
import { useRoleReveal } from './useRoleReveal'
import { useRoomToAnswer } from './useRoomToAnswer'

const dismissKeyboard = () => Keyboard.dismiss()

/** One player's turn to look at what they were dealt, before the phone goes on. */
export const RoleRevealScreen = duringRound(() => {
  const { playerIndex } = useLocalSearchParams<{ playerIndex?: string }>()
  const index = Number.parseInt(playerIndex || '0', 10)
  const { player, ...turn } = useRoleReveal(index)
  if (!player) return <Redirect href="/setup" />
  return <PlayersTurn key={index} player={player} {...turn} />
})

type PlayersTurnProps = Omit<ReturnType<typeof useRoleReveal>, 'player'> & { player: GamePlayer }

function PlayersTurn({ player, next, mode, goBack, advance, answer }: PlayersTurnProps) {
  useKeepAwake()
  const { t } = useTranslation()
  const { colors } = useTheme()
  const styles = useStyles()
  const [isHelpOpen, setIsHelpOpen] = useState(false)
  const isQuestions = mode === 'questions'
  const curtain = useCurtainReveal(isQuestions ? dismissKeyboard : undefined)
  const { isRoleRevealed, withoutFinger } = curtain
  const { hintStyle, actionStyle } = useRevealMotion(isRoleRevealed)
  const room = useRoomToAnswer()
  const theme = getCharacterTheme(player.characterImageName)
  const howToLift = isQuestions ? t('role_reveal.swipe_up_question') : undefined

  /** The next player finds the curtain down. */
  const goOn =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      withoutFinger.lower()
      act(...args)
    }

  return (
    <View style={styles.screen}>
      <Stage>
        <TimerHeader>
          <BackButton
            aria-label={t('modals.exit_game.leave')}
            color={colors.black}
            onPress={goBack}
          />
          {isQuestions && (
            <RulesButton
              color={colors.black}
              onPress={() => {
                dismissKeyboard()
                setIsHelpOpen(true)
              }}
            />
          )}
        </TimerHeader>

        <Secret isOpen={withoutFinger.isHeldUp} onPress={withoutFinger.putDown}>
          {isQuestions ? (
            <QuestionRevealContent question={player.secretWord ?? ''} />
          ) : (
            <SecretRevealContent
              isImposter={player.isImposter}
              secretWord={player.secretWord ?? ''}
              hint={player.hint ?? ''}
            />
          )}
        </Secret>

        <TouchThrough style={[styles.curtainLayer, isQuestions && room.aboveKeyboard]}>
          <DraggableCurtain
            panGesture={curtain.panGesture}
            curtainAnimatedStyle={curtain.curtainAnimatedStyle}
            backgroundColor={theme.colorHex}
            hemColor={theme.gradientEdge}
          >
            <TouchArea onPress={dismissKeyboard} style={styles.touchArea}>
              <CharacterBackground theme={theme} />
              <PlayerOnCurtain
                player={player}
                breathes={isRoleRevealed}
                style={room.aboveForm}
                onNameLayout={room.onNameLayout}
              />
            </TouchArea>
            <SwipeUpHint
              active={!isRoleRevealed}
              label={howToLift}
              style={hintStyle}
              onLiftWithoutFinger={withoutFinger.toggle}
            />
            <TouchThrough
              isActive={isRoleRevealed}
              onLayout={room.onFormLayout}
              style={[styles.action, { bottom: room.formBottom }, actionStyle]}
            >
              <Reachable when={isRoleRevealed} style={styles.actionColumn}>
                <LiftAgain
                  ref={withoutFinger.handle}
                  label={howToLift}
                  isUp={withoutFinger.isHeldUp}
                  onPress={withoutFinger.toggle}
                />
                {isQuestions ? (
                  <AnswerForm onSubmit={goOn(answer)} shadowColor={theme.shadowHex} />
                ) : (
                  <PassOn next={next} shadowColor={theme.shadowHex} onPress={goOn(advance)} />
                )}
                <View style={styles.chevronRow} onLayout={room.onChevronRowLayout}>
                  <ChevronUpIcon size={20} color={colors.black} />
                </View>
              </Reachable>
            </TouchThrough>
          </DraggableCurtain>
        </TouchThrough>

        {isQuestions && (
          <HowToPlayModal
            visible={isHelpOpen}
            onClose={() => setIsHelpOpen(false)}
            mode="questions"
            eventProps={{
              source: 'role_reveal_info',
              is_first_questions_game: MonetizationStorage.getQuestionsGamesStartedSync() <= 1,
            }}
          />
        )}
      </Stage>
    </View>
  )
}

const useStyles = createStyles(({ colors }) => ({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.black },
  curtainLayer: { position: 'absolute', inset: 0 },
  touchArea: { position: 'absolute', inset: 0 },
  action: { position: 'absolute', start: 0, end: 0 },
  actionColumn: { alignItems: 'center' },
  chevronRow: { paddingTop: 20 },
}))
