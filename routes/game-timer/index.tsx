export { GameTimerScreen as default } from '@/screens'
