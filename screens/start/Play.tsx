import { Redirect } from 'expo-router'

/** An old address of the game. */
export function Play() {
  return <Redirect href="/" />
}
