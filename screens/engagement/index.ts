import { laterSheet } from '../later'

// The sheets that other screens open, fetched once the first screen stands.
export const HowToPlayModal = laterSheet(() =>
  import('./help/HowToPlayModal').then((file) => file.HowToPlayModal),
)
