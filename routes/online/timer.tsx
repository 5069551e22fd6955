export { OnlineGameTimerScreen as default } from '@/screens/online'
