export { OnboardingLayout as default } from '@/screens/layouts/OnboardingLayout'
