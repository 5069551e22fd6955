import { type NativeStackNavigationProp, useNavigation } from 'expo-router'
import { useEffect, useState } from 'react'

/** The longest transition is over by then, should the system not have told. */
const SETTLED_AFTER_MS = 1000

/** Whether the screen stands still, after it has slid or faded in. */
export function useHasArrived(): boolean {
  const navigation = useNavigation<NativeStackNavigationProp<Record<string, undefined>>>()
  const [hasArrived, setHasArrived] = useState(false)
  useEffect(() => {
    const settling = setTimeout(() => setHasArrived(true), SETTLED_AFTER_MS)
    const follow =
      (arrived: boolean) =>
      ({ data }: { data: { closing: boolean } }) => {
        if (data.closing) return
        clearTimeout(settling)
        setHasArrived(arrived)
      }
    const ends = [
      navigation.addListener('transitionStart', follow(false)),
      navigation.addListener('transitionEnd', follow(true)),
      () => clearTimeout(settling),
    ]
    return () => {
      for (const end of ends) end()
    }
  }, [navigation])
  return hasArrived
}
