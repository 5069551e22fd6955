import type { RefObject } from 'react'
import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** A picture of a view as it is now, for a blurred backdrop: small, since nobody sees details. */
export const takeSnapshot = (view: RefObject<View | null>): Promise<string | null> =>
  captureRef(view, { format: 'jpg', quality: 0.7, result: 'tmpfile' })
