import { Stack } from 'expo-router'
import { colors } from '@/core/palette'
import { enteringScreen } from './enteringScreen'
import { SLIDING_STACK } from './transitions'

export function OnboardingLayout() {
  return (
    <Stack
      screenLayout={enteringScreen}
      screenOptions={{ ...SLIDING_STACK, contentStyle: { backgroundColor: colors.black } }}
    />
  )
}
