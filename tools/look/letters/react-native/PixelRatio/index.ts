import { PixelRatio } from 'react-native'
import { LETTERS } from '../../scale'

export default Object.assign(PixelRatio, { getFontScale: () => LETTERS })
