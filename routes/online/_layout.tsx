export { OnlineLayout as default } from '@/screens/online'
