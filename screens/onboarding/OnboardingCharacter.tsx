import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType } from 'react-native'
import { Directed } from '@/ui-kit/Directed'
import { createStyles } from '@/ui-kit/theme'

interface OnboardingCharacterProps {
  image: ImageSourcePropType
  /** Drawn over the picture. */
  children?: ReactNode
}

/** The picture of a page: the same way round in every language. */
export function OnboardingCharacter({ image, children }: OnboardingCharacterProps) {
  const styles = useStyles()
  return (
    <Directed direction="ltr" aria-hidden style={styles.box}>
      <Image source={image} resizeMode="contain" style={styles.picture} />
      {children}
    </Directed>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  box: { width: '100%', height: '100%', maxWidth: isPhone ? 350 : 600 },
  picture: { width: '100%', height: '100%' },
}))
