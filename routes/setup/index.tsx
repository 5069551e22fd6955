export { AddPlayersScreen as default } from '@/screens'
