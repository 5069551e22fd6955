import { later, laterSheet } from '../../later'

// The first screen opens them, but doesn't wait for them.
export const SettingsModal = laterSheet(() =>
  import('../../afterStart').then((rest) => rest.SettingsModal),
)
export const UpdateAppModal = laterSheet(() =>
  import('../../afterStart').then((rest) => rest.UpdateAppModal),
)

export const FriendsAtFoot = later(() =>
  import('../../afterStart').then((rest) => rest.FriendsAtFoot),
)

/** The menu comes next. */
export const fetchMenuPictures = () =>
  import('../../afterStart').then(
    (rest) => rest.fetchMenuPictures(),
    // The menu fetches what it lacks.
    () => {},
  )
