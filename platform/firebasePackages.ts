// One file, so that a browser fetches the packages in one piece: what several pieces had in common
// would be sent before the first screen.
export * as appPackage from 'firebase/app'
export * as appCheckPackage from 'firebase/app-check'
export * as authPackage from 'firebase/auth'
export * as databasePackage from 'firebase/database'
