import { Stack } from 'expo-router'

export default function OnlineLayout() {
  return <Stack screenOptions={{ headerShown: false }} />
}
