export { RoleRevealScreen as default } from '@/screens'
