export { OnlineResultsScreen as default } from '@/screens/online'
