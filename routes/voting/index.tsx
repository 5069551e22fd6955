export { VotingScreen as default } from '@/screens'
