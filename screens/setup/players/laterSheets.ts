import { afterStart, later } from '../../later'

// The first screen opens them, but doesn't wait for them.
export const SettingsModal = later(afterStart('SettingsModal'))
export const UpdateAppModal = later(afterStart('UpdateAppModal'))

export const FriendsAtFoot = later(afterStart('FriendsAtFoot'))

/** The menu comes next. */
export const fetchMenuPictures = () =>
  import('../../afterStart').then(
    (rest) => rest.fetchMenuPictures(),
    // The menu fetches what it lacks.
    () => {},
  )
