// One file, so that the bundler makes one chunk of them. It would put what several chunks share into the
// first load.
export * as appPackage from 'firebase/app'
export * as appCheckPackage from 'firebase/app-check'
export * as authPackage from 'firebase/auth'
export * as databasePackage from 'firebase/database'
