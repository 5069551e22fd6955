import { Image, type ImageSourcePropType } from 'react-native'

/** Fetches pictures before they are shown, one after another: the first is wanted first. */
export async function fetchPictures(sources: readonly ImageSourcePropType[]): Promise<void> {
  for (const source of new Set(sources)) {
    if (typeof source !== 'object' || !('uri' in source) || !source.uri) continue
    // One that can't be had now is asked for again when it is shown.
    await Image.prefetch(source.uri).catch(() => {})
  }
}
