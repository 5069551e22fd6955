import { laterSheet } from '../later'

// The sheets that other screens open. None is needed for a start, so each is fetched after it.
export const TutorialModal = laterSheet(() =>
  import('./tutorial/TutorialModal').then((file) => file.TutorialModal),
)
export const HowToPlayModal = laterSheet(() =>
  import('./help/HowToPlayModal').then((file) => file.HowToPlayModal),
)
export const SettingsModal = laterSheet(() =>
  import('./settings/SettingsModal').then((file) => file.SettingsModal),
)
export const RateUsModal = laterSheet(() =>
  import('./rating/RateUsModal').then((file) => file.RateUsModal),
)
export const UpdateAppModal = laterSheet(() =>
  import('./update/UpdateAppModal').then((file) => file.UpdateAppModal),
)
export const CrossPromoSheet = laterSheet(() =>
  import('./crossPromo/CrossPromoSheet').then((file) => file.CrossPromoSheet),
)
