export { GameConfigurationScreen as default } from '@/screens'
