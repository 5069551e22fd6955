import type { ImageSourcePropType } from 'react-native'

export const splashPicture: ImageSourcePropType = require('@/assets/brand/splash-icon-android.png')
