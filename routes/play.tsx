import { Redirect } from 'expo-router'

export default function Play() {
  return <Redirect href="/" />
}
