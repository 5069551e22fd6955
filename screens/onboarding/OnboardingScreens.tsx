import { router } from 'expo-router'
import { type ReactNode, useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import type { BackgroundKey } from '@/core/backgrounds'
import type { TextKey } from '@/core/textKey'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { AppScreen, OnboardingContent } from '@/ui-kit'
import { useOnce } from '@/ui-kit/useOnce'
import { OnboardingCharacter } from './OnboardingCharacter'
import { OnboardingCharacterBubble } from './OnboardingCharacterBubble'
import { getOnboardingStep } from './onboardingSteps'
import { useFinishOnboarding } from './useFinishOnboarding'

export { getOnboardingStep }

export function Onboarding1Screen() {
  return (
    <OnboardingPage
      step="onboarding_1"
      background="green"
      picture={
        <OnboardingCharacter image={require('@/assets/images/onboarding/onboarding-1.png')} />
      }
      textKeys={{
        title: 'onboarding.welcome_title',
        description: 'onboarding.welcome_subtitle',
        button: 'onboarding.welcome_button',
      }}
      onContinue={() => router.push('/onboarding/2')}
    />
  )
}

export function Onboarding2Screen() {
  return (
    <OnboardingPage
      step="onboarding_2"
      background="red"
      picture={
        <OnboardingCharacter image={require('@/assets/images/onboarding/onboarding-2.png')} />
      }
      textKeys={{
        title: 'onboarding.concept_title',
        description: 'onboarding.concept_subtitle',
        button: 'onboarding.concept_button',
      }}
      onContinue={() => router.push('/onboarding/3')}
    />
  )
}

export function Onboarding3Screen() {
  const finish = useFinishOnboarding()
  return (
    <OnboardingPage
      step="onboarding_3"
      background="blue"
      picture={<OnboardingCharacterBubble />}
      textKeys={{
        title: 'onboarding.gameplay_title',
        description: 'onboarding.gameplay_subtitle',
        button: 'onboarding.gameplay_button',
      }}
      onViewed={askForReview}
      onContinue={finish}
    />
  )
}

async function askForReview() {
  const { runOnboardingEndPrompts } = await import('../afterStart')
  await runOnboardingEndPrompts()
}

interface OnboardingPageProps {
  step: string
  background: BackgroundKey
  picture: ReactNode
  textKeys: Readonly<Record<'title' | 'description' | 'button', TextKey>>
  onViewed?: () => void
  onContinue: () => void
}

function OnboardingPage({
  step,
  background,
  picture,
  textKeys,
  onViewed,
  onContinue,
}: OnboardingPageProps) {
  const { t } = useTranslation()
  const once = useOnce()
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page is viewed once, however often it is drawn.
  useEffect(() => {
    mixpanelService.logEvent('onboarding_viewed', getOnboardingStep(step))
    onViewed?.()
  }, [])
  return (
    <AppScreen background={background}>
      <OnboardingContent
        renderImage={() => picture}
        title={t(textKeys.title)}
        description={t(textKeys.description)}
        buttonText={t(textKeys.button)}
        onButtonPress={() => once.run(onContinue)}
      />
    </AppScreen>
  )
}
