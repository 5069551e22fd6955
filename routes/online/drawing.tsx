export { OnlineDrawingScreen as default } from '@/screens/online'
