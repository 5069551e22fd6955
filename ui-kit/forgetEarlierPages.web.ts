export { forgetEarlierPages } from './browserBack'
