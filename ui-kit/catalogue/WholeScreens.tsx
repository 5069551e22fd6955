import { useState } from 'react'
import { Image, View } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { getCharacterTheme } from '@/core/characters'
import { colors, fonts } from '@/core/palette'
import { confirmDialog, showAlert } from '@/services/dialogs'
import { AppScreen } from '../AppScreen'
import { BottomActionBar } from '../BottomActionBar'
import { DraggableCurtain } from '../DraggableCurtain'
import { GradientView } from '../GradientView'
import { ModalBackgroundRed } from '../ModalBackgroundRed'
import { ModalCloseButton } from '../ModalCloseButton'
import { OnboardingContent } from '../OnboardingContent'
import { Overlay } from '../Overlay'
import { PrimaryButton } from '../PrimaryButton'
import { ProgressOverlay } from '../ProgressOverlay'
import { RoomClosedModal } from '../RoomClosedModal'
import { SecretRevealContent } from '../SecretRevealContent'
import { SwitchSelector } from '../SwitchSelector'
import { Text } from '../Text'
import { TimerActions } from '../TimerActions'
import { TimerDisplay } from '../TimerDisplay'
import { useBackKey } from '../useBackKey'
import { useModalAnimation } from '../useModalAnimation'
import { useOnce } from '../useOnce'

const nothing = () => {}
const heading = { color: colors.white, fontFamily: fonts.title, fontSize: 24 }
const centred = { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 } as const

export function BarPage() {
  const [visible, setVisible] = useState(true)
  return (
    <AppScreen background="main">
      <View style={centred}>
        <SwitchSelector label="Bar" enabled={visible} onToggle={setVisible} />
      </View>
      <BottomActionBar
        visible={visible}
        variant="red"
        title="Continue"
        hint="Minimum 3 players to start"
      />
    </AppScreen>
  )
}

export function ClockPage() {
  const [isPaused, setIsPaused] = useState(false)
  return (
    <AppScreen background="dark">
      <ProgressOverlay isPaused={isPaused} timeRemaining={10} />
      <View style={centred}>
        <TimerDisplay timeText="01:14" />
      </View>
      <View style={{ position: 'absolute', bottom: 50, start: 0, end: 0 }}>
        <TimerActions
          isPaused={isPaused}
          onTogglePause={() => setIsPaused(!isPaused)}
          onVote={nothing}
        />
      </View>
    </AppScreen>
  )
}

export function RolePage() {
  const theme = getCharacterTheme('character-disco')
  const offset = useSharedValue(-330)
  const drag = Gesture.Pan().onChange((event) => {
    offset.set(Math.min(0, offset.get() + event.changeY))
  })
  const lift = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }))
  return (
    <View style={{ flex: 1, overflow: 'hidden', backgroundColor: colors.black }}>
      <View style={{ position: 'absolute', bottom: 0, start: 0, end: 0 }}>
        <SecretRevealContent isImposter={true} secretWord="" hint="Island" />
      </View>
      <DraggableCurtain
        panGesture={drag}
        curtainAnimatedStyle={lift}
        backgroundColor={theme.colorHex}
        hemColor={colors.purple700}
      >
        <GradientView gradient={theme.gradient} style={{ flex: 1 }} />
      </DraggableCurtain>
    </View>
  )
}

export function WelcomePage() {
  return (
    <AppScreen background="green">
      <OnboardingContent
        renderImage={() => (
          <Image
            source={require('@/assets/images/onboarding/onboarding-1.png')}
            resizeMode="contain"
            style={{ width: '90%', height: '90%' }}
          />
        )}
        title={'Instant Fun\nAnywhere!'}
        description={'Game night, road trip, or\neven an awkward first meeting'}
        buttonText="I'm In!"
        onButtonPress={nothing}
      />
    </AppScreen>
  )
}

export function BackPage() {
  const [presses, setPresses] = useState(0)
  const [leaves, setLeaves] = useState(0)
  const once = useOnce()
  useBackKey(() => setPresses(presses + 1))
  return (
    <AppScreen background="purple">
      <View style={centred}>
        <Text style={heading}>Back was pressed: {presses}</Text>
        <PrimaryButton
          title={`Goes on once: ${leaves}`}
          onPress={() => once.run(() => setLeaves(leaves + 1))}
        />
      </View>
    </AppScreen>
  )
}

export function DialogPage() {
  const [visible, setVisible] = useState(true)
  return (
    <AppScreen background="dark">
      <View style={centred}>
        <PrimaryButton title="Card" onPress={() => setVisible(true)} />
        <PrimaryButton title="Alert" onPress={() => showAlert('Copied', 'The code is copied.')} />
        <PrimaryButton
          title="Question"
          onPress={() =>
            confirmDialog({
              title: 'Leave the game?',
              message: 'The round ends for everybody.',
              confirm: 'Leave',
              cancel: 'Cancel',
              isDestructive: true,
            })
          }
        />
      </View>
      <RoomClosedModal
        visible={visible}
        title="Room closed"
        message="The host has left, so the room is closed."
        onClose={() => setVisible(false)}
      />
    </AppScreen>
  )
}

export function SheetPage() {
  const [visible, setVisible] = useState(true)
  const { slideStyle, fadeAnim, handleClose } = useModalAnimation(visible, () => setVisible(false))
  const close = () => handleClose()
  const sheet = {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: 480,
    overflow: 'hidden',
    borderTopStartRadius: 42,
    borderTopEndRadius: 42,
  } as const
  return (
    <AppScreen background="main">
      <View style={centred}>
        <PrimaryButton title="Open" onPress={() => setVisible(true)} />
      </View>
      <Overlay visible={visible} title="A sheet" onClose={close} fade={fadeAnim}>
        <Animated.View style={[sheet, slideStyle]}>
          <ModalBackgroundRed />
          <ModalCloseButton onPress={close} />
          <View style={centred}>
            <Text style={heading}>A sheet</Text>
          </View>
        </Animated.View>
      </Overlay>
    </AppScreen>
  )
}
