import type { ComponentProps } from 'react'
import { MysteryTwistVariant } from '@/core/experiments'
import { UnlockGiftModal } from './UnlockGiftModal'
import { UnlockGiftModalV2 } from './UnlockGiftModalV2'

interface GiftUnlockProps extends ComponentProps<typeof UnlockGiftModalV2> {
  variant: MysteryTwistVariant
}

/** The gift that holds the mystery twist, in the look that this device was given. */
export function GiftUnlock({ variant, backdropSourceRef, ...unlock }: GiftUnlockProps) {
  return variant === MysteryTwistVariant.V2 ? (
    <UnlockGiftModalV2 {...unlock} backdropSourceRef={backdropSourceRef} />
  ) : (
    <UnlockGiftModal {...unlock} />
  )
}
