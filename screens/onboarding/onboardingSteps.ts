const ONBOARDING_STEPS: readonly string[] = ['onboarding_1', 'onboarding_2', 'onboarding_3']

/** What is reported when a page of the introduction is seen. */
export function getOnboardingStep(stepName: string) {
  return {
    type: 'characters-default',
    step_name: stepName,
    step: ONBOARDING_STEPS.indexOf(stepName) + 1,
    total_steps: ONBOARDING_STEPS.length,
  }
}
