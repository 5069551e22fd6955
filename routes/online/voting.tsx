export { OnlineVotingScreen as default } from '@/screens/online'
