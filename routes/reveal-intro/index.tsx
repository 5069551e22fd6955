export { RevealIntroScreen as default } from '@/screens'
