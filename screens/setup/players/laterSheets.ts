import { laterSheet } from '../../later'

// The first screen opens them, but doesn't wait for them.
export const SettingsModal = laterSheet(() =>
  import('../../afterStart').then((rest) => rest.SettingsModal),
)
export const UpdateAppModal = laterSheet(() =>
  import('../../afterStart').then((rest) => rest.UpdateAppModal),
)
