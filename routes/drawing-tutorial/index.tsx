export { DrawingTutorialScreen as default } from '@/screens'
