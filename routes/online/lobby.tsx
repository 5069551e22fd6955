export { OnlineLobbyScreen as default } from '@/screens/online'
