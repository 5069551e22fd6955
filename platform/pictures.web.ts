import { Image, type ImageSourcePropType } from 'react-native'

/** Pictures that are there stay there, and each request would stay in the page as well. */
const fetched = new Set<string>()

/** Fetches pictures before they are shown, one after another: the first is wanted first. */
export async function fetchPictures(sources: readonly ImageSourcePropType[]): Promise<void> {
  for (const source of new Set(sources)) {
    if (typeof source !== 'object' || !('uri' in source) || !source.uri) continue
    const { uri } = source
    if (fetched.has(uri)) continue
    // One that can't be had now is asked for again when it is shown.
    await Image.prefetch(uri).then(
      () => fetched.add(uri),
      () => {},
    )
  }
}
