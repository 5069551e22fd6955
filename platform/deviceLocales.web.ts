/** The package also tries out how each language writes numbers, which takes a slow phone a while. */
export const getLocales = () =>
  navigator.languages.map((languageTag) => ({
    languageTag,
    regionCode: /-([A-Z]{2})\b/.exec(languageTag)?.[1],
  }))
