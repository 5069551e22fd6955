import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { OnlineGameMode } from '@/core/modes'
import { neighbours } from '@/screens/round/shared/neighbours'
import { IconButton, InfoCircleIcon } from '@/ui-kit'
import { useTheme } from '@/ui-kit/theme'

/** Opens the rules of the mode. The round goes on: its clock belongs to everybody. */
export function HelpButton({ mode }: { mode: OnlineGameMode }) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const [isOpen, setIsOpen] = useState(false)
  const { HowToPlayModal } = neighbours
  if (!HowToPlayModal) return null
  const size = isPhone ? 24 : 29
  return (
    <>
      <IconButton
        edge="end"
        iconWidth={size}
        onPress={() => setIsOpen(true)}
        aria-label={t('modals.how_to_play.title')}
      >
        <InfoCircleIcon size={size} />
      </IconButton>
      <HowToPlayModal visible={isOpen} mode={mode} onClose={() => setIsOpen(false)} />
    </>
  )
}
