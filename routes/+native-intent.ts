export { redirectSystemPath } from '@/services/invites'
