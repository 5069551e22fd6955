/** Only Android has a system navigation bar. */
export function hideNavigationBar() {}
