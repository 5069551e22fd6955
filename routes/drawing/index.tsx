export { DrawingScreen as default } from '@/screens'
