import type { ImageSourcePropType } from 'react-native'

/** An installed app has its pictures. */
export async function fetchPictures(_sources: readonly ImageSourcePropType[]): Promise<void> {}
