/** On phones nothing leads back to a page that was replaced. */
export const forgetEarlierPages = () => {}
