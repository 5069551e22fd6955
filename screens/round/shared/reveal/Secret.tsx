import { type ReactNode, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { moveFocusTo } from '@/platform/screenReader'
import { createStyles } from '@/ui-kit/theme'
import { liftWithoutFinger } from './liftWithoutFinger'

interface SecretProps {
  /** The curtain is held up without a finger. */
  isOpen: boolean
  /** Covers the secret again. */
  onPress: () => void
  children: ReactNode
}

/** What lies under the curtain: nobody reads, hears or copies it while that is down. */
export function Secret({ isOpen, onPress, children }: SecretProps) {
  const styles = useStyles()
  const view = useRef<View>(null)
  useEffect(() => {
    if (isOpen) moveFocusTo(view.current)
  }, [isOpen])
  return (
    <View
      ref={view}
      aria-hidden={!isOpen}
      importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
      {...liftWithoutFinger(onPress)}
      tabIndex={isOpen ? 0 : -1}
      style={styles.secret}
    >
      {children}
    </View>
  )
}

const useStyles = createStyles(() => ({
  secret: { position: 'absolute', bottom: 0, start: 0, end: 0, cursor: 'auto', userSelect: 'none' },
}))
