export { OnlineRoleRevealScreen as default } from '@/screens/online'
