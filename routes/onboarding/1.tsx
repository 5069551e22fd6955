export { Onboarding1Screen as default } from '@/screens'
