import { Stack } from 'expo-router'
import { colors } from '@/core/palette'
import { SLIDING_STACK } from './transitions'

export function OnboardingLayout() {
  return (
    <Stack screenOptions={{ ...SLIDING_STACK, contentStyle: { backgroundColor: colors.black } }} />
  )
}
