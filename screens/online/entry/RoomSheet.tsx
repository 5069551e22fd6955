import { type ReactNode, type Ref, type RefObject, useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, type LayoutChangeEvent, ScrollView, type TextInput, View } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { withAlpha } from '@/core/palette'
import { useKeyboardHeight } from '@/platform/keyboardHeight'
import { whenWindowHasFocus } from '@/platform/windowFocus'
import { roomService } from '@/room-engine'
import { ModalCloseButton, PrimaryButton } from '@/ui-kit'
import { Overlay } from '@/ui-kit/Overlay'
import { useStageSize } from '@/ui-kit/stageSize'
import { createStyles } from '@/ui-kit/theme'
import { useHeldFor } from '@/ui-kit/useHeldFor'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'
import { FieldLabel } from '../pieces/labels'
import { NameField } from './NameField'

const SLOW_AFTER_MS = 5000
const FOCUS_CHANGE = { duration: 180 }
const BUMP_UP = { duration: 140 }
const BUMP_DOWN = { duration: 180 }
const BUMP_SCALE = 1.03
/** The sheet's color goes on below its lower edge, so that no gap shows while it moves. */
const SKIRT = 500

interface RoomSheetProps {
  name: string
  onChangeName: (name: string) => void
  nameRef: Ref<TextInput>
  onSubmitName: () => void
  /** Takes the focus once the sheet has appeared. */
  focusOnShow: RefObject<TextInput | null>
  action: {
    readonly title: string
    readonly loading: boolean
    readonly disabled: boolean
    readonly onPress: () => void
  }
  opensByItself?: boolean
  onClose: () => void
  /** Stands between the name and the button. */
  children?: ReactNode
  /** Drawn over the whole sheet. */
  overlay?: ReactNode
}

/** Asks for the player's name, and prepares the connection while they type. */
export function RoomSheet({
  name,
  onChangeName,
  nameRef,
  onSubmitName,
  focusOnShow,
  action,
  opensByItself,
  onClose,
  children,
  overlay,
}: RoomSheetProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const { slideAnim, fadeAnim, handleClose } = useModalAnimation(true, onClose)
  const rise = useRise()
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: slideAnim.get() - rise.height.get() }],
  }))
  useEffect(() => roomService.prepareConnection(), [])

  const close = () => {
    Keyboard.dismiss()
    handleClose()
  }
  return (
    <Overlay
      visible
      title={action.title}
      opensByItself={opensByItself}
      onClose={close}
      fade={fadeAnim}
      onShow={() => whenWindowHasFocus(() => focusOnShow.current?.focus())}
      style={styles.window}
    >
      <Animated.View onLayout={rise.onLayout} style={[styles.sheet, slide]}>
        {/* A phone held sideways is lower than the sheet. */}
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={styles.scrolled}
        >
          <View style={styles.content}>
            <View style={styles.nameRow}>
              <FieldLabel>{t('online.your_name')}</FieldLabel>
              <ModalCloseButton
                top={-6}
                right={0}
                size={32}
                iconSize={13}
                iconColor="white"
                backgroundColor={CLOSE_BACKGROUND}
                onPress={close}
              />
            </View>
            <NameField
              ref={nameRef}
              value={name}
              onChangeText={onChangeName}
              onSubmitEditing={onSubmitName}
              onFocus={() => rise.showTop(true)}
              onBlur={() => rise.showTop(false)}
            />
            {children}
            <Action {...action} />
          </View>
        </ScrollView>
        <View style={styles.skirt} />
      </Animated.View>
      {overlay}
    </Overlay>
  )
}

const CLOSE_BACKGROUND = withAlpha('#ffffff', 0.18)

/**
 * The sheet stands on the keyboard. Where it is too high for that, its top stays in view for as long
 * as the player types there.
 */
function useRise() {
  const { height: windowHeight } = useStageSize()
  const keyboard = useKeyboardHeight()
  const roomAbove = useSharedValue(0)
  const topShown = useSharedValue(0)
  return {
    height: useDerivedValue(() => {
      const hidden = Math.max(0, keyboard.get() - roomAbove.get())
      return keyboard.get() - topShown.get() * hidden
    }),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      roomAbove.set(Math.max(0, windowHeight - nativeEvent.layout.height)),
    showTop: (isShown: boolean) => topShown.set(withTiming(isShown ? 1 : 0, FOCUS_CHANGE)),
  }
}

/** The button gives a nod when it can be pressed. */
function Action({ title, loading, disabled, onPress }: RoomSheetProps['action']) {
  const { t } = useTranslation()
  const isSlow = useHeldFor(loading, SLOW_AFTER_MS)
  const scale = useSharedValue(1)
  const bump = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }))
  const wasDisabled = useSharedValue(disabled)
  useEffect(() => {
    if (wasDisabled.get() && !disabled) {
      scale.set(withSequence(withTiming(BUMP_SCALE, BUMP_UP), withTiming(1, BUMP_DOWN)))
    }
    wasDisabled.set(disabled)
  }, [disabled, scale, wasDisabled])
  return (
    <Animated.View style={[{ marginTop: 10 }, bump]}>
      <PrimaryButton
        fullWidth
        variant="whiteOutline"
        title={title}
        loading={loading}
        loadingTitle={isSlow ? t('online.slow_connection') : undefined}
        disabled={disabled}
        onPress={onPress}
      />
    </Animated.View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  window: { justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '100%',
    borderTopLeftRadius: 34,
    borderTopRightRadius: 34,
    backgroundColor: colors.violet950,
  },
  scroll: { flexGrow: 0 },
  scrolled: {
    alignItems: 'center',
    paddingTop: isPhone ? 26 : 32,
    paddingBottom: isPhone ? 30 : 44,
    paddingHorizontal: 20,
  },
  skirt: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    height: SKIRT,
    backgroundColor: colors.violet950,
  },
  content: { width: '100%', maxWidth: 400, gap: 12 },
  nameRow: { flexDirection: 'row', alignItems: 'center', minHeight: 22 },
}))
