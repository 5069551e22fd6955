export { Onboarding3Screen as default } from '@/screens'
