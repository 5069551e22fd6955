import { useState } from 'react'
import type { OnlineGameMode } from '@/core/modes'
import { HowToPlayModal } from '@/screens/help/HowToPlayModal'
import { RulesButton } from '@/ui-kit/HeaderButtons'

/** Opens the rules of the mode. The round goes on: its clock belongs to everybody. */
export function HelpButton({ mode }: { mode: OnlineGameMode }) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <RulesButton onPress={() => setIsOpen(true)} />
      <HowToPlayModal visible={isOpen} mode={mode} onClose={() => setIsOpen(false)} />
    </>
  )
}
