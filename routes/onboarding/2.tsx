export { Onboarding2Screen as default } from '@/screens'
