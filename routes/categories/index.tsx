export { CategorySelectionScreen as default } from '@/screens'
