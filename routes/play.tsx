export { Play as default } from '@/screens/start/Play'
