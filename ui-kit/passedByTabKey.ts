/** For lists of controls on a screen: Firefox lets Tab stop at whatever scrolls, and nothing is said there. */
export const PASSED_BY_TAB_KEY = { tabIndex: -1 } as const
