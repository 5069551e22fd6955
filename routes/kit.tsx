import { Redirect } from 'expo-router'
import type { ComponentType } from 'react'

const GoHome = () => <Redirect href="/" />

// The bundler drops the page from a release, since the condition is settled there.
const Route: ComponentType = __DEV__ ? require('@/ui-kit/catalogue/KitPage').KitPage : GoHome

export default Route
