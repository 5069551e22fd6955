import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { LANGUAGE_MAP, type LanguageCode } from '@/core/languages'
import { colors } from '@/core/palette'
import { isRestartNeeded } from '@/platform/layoutDirection'
import { useIsRTL } from '@/services/language/direction'
import { LanguageManager } from '@/services/language/LanguageManager'
import { openPrivacyPolicy, openTermsOfUse } from '@/services/links'
import { useVibration } from '@/services/vibration'
import { Overlay } from '@/ui-kit/Overlay'
import { Reachable } from '@/ui-kit/Reachable'
import { useFullStageSize, useStageSize } from '@/ui-kit/stageSize'
import { createStyles } from '@/ui-kit/theme'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'
import { contactSupport } from './contactSupport'
import { LanguageView } from './LanguageView'
import { SettingsView } from './SettingsView'
import { showAppRestartConfirmation } from './showAppRestartConfirmation'

const SHEET_SLIDE = {
  duration: 380,
  easing: Easing.out(Easing.cubic),
  closeEasing: Easing.in(Easing.cubic),
}
const SUB_PAGE_IN = { duration: 340, easing: Easing.out(Easing.cubic) }
const SUB_PAGE_OUT = { duration: 300, easing: Easing.out(Easing.cubic) }

interface SettingsModalProps {
  visible: boolean
  /** Called when the sheet has left. */
  onClose: () => void
}

/** The game's settings, over the whole screen: the main page, and the languages beside it. */
export function SettingsModal({ visible, onClose }: SettingsModalProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const { width } = useStageSize()
  const { height } = useFullStageSize()
  const towardsEnd = useIsRTL() ? -1 : 1
  const { isVibrationEnabled, toggleVibration } = useVibration()
  const { slideStyle, fadeAnim, handleClose } = useModalAnimation(visible, onClose, {
    ...SHEET_SLIDE,
    distance: height,
  })
  const [selectedLanguage, setSelectedLanguage] = useState(LanguageManager.getCurrentLanguage())
  const [isSubPageOpen, setIsSubPageOpen] = useState(false)
  const [isSubPageMounted, setIsSubPageMounted] = useState(false)
  const subPagePush = useSharedValue(0)

  const mainPage = useAnimatedStyle(
    () => ({ transform: [{ translateX: -subPagePush.get() * width * towardsEnd }] }),
    [width, towardsEnd],
  )
  const subPage = useAnimatedStyle(
    () => ({ transform: [{ translateX: (1 - subPagePush.get()) * width * towardsEnd }] }),
    [width, towardsEnd],
  )

  const openLanguages = () => {
    setIsSubPageMounted(true)
    setIsSubPageOpen(true)
    subPagePush.set(withTiming(1, SUB_PAGE_IN))
  }
  const closeSubPage = () => {
    setIsSubPageOpen(false)
    subPagePush.set(withTiming(0, SUB_PAGE_OUT))
  }
  const goBack = () => (isSubPageOpen ? closeSubPage() : handleClose())

  const changeLanguage = async (code: LanguageCode) => {
    const { success } = await LanguageManager.setLanguage(code)
    if (success) setSelectedLanguage(code)
  }
  const selectLanguage = (code: LanguageCode) => {
    const onConfirm = () => changeLanguage(code)
    if (isRestartNeeded && LanguageManager.willChangeRTL(code)) {
      void showAppRestartConfirmation({ t, onConfirm })
    } else void onConfirm()
  }

  return (
    <Overlay
      visible={visible}
      title={t('settings.title')}
      onClose={goBack}
      closesOnTap={false}
      fade={fadeAnim}
    >
      <Animated.View style={[styles.sheet, slideStyle]}>
        <Animated.View style={[styles.page, mainPage]}>
          <Reachable when={!isSubPageOpen}>
            <SettingsView
              languageName={LANGUAGE_MAP[selectedLanguage].nativeName}
              onNavigateToLanguage={openLanguages}
              onContactUs={() => contactSupport('settings')}
              onNavigateToPrivacy={openPrivacyPolicy}
              onTermsOfUse={openTermsOfUse}
              isVibrationEnabled={isVibrationEnabled}
              onToggleVibration={toggleVibration}
              onClose={() => handleClose()}
            />
          </Reachable>
        </Animated.View>
        {isSubPageMounted && (
          <Animated.View style={[styles.page, subPage]}>
            <Reachable when={isSubPageOpen}>
              <LanguageView
                languages={LanguageManager.getAllLanguages()}
                selectedLanguage={selectedLanguage}
                onLanguageSelect={selectLanguage}
                onBack={closeSubPage}
              />
            </Reachable>
          </Animated.View>
        )}
      </Animated.View>
    </Overlay>
  )
}

const useStyles = createStyles(() => ({
  sheet: { flex: 1, overflow: 'hidden' },
  page: { position: 'absolute', inset: 0, backgroundColor: colors.violet950 },
}))
