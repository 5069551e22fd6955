export { QuestionsDiscussionScreen as default } from '@/screens'
