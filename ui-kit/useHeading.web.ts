/** Browsers have screens/layouts/noticeScreen.ts, which finds the heading. */
export const useHeading = (_isHeading: boolean) => undefined
