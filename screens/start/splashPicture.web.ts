/** The page shows it already, so it is there at once. */
export const splashPicture = { uri: '/splash.webp' }
