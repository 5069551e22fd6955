import { FadeIn, FadeOut } from 'react-native-reanimated'

// For content that takes the place of other content: the old one is all but gone when the new comes.
export const swapIn = FadeIn.duration(220).delay(120)
export const swapOut = FadeOut.duration(160)
