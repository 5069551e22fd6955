import { useState } from 'react'
import type { OnlineGameMode } from '@/core/modes'
import { RulesButton } from '@/screens/round/discussion/HeaderButtons'
import { neighbours } from '@/screens/round/shared/neighbours'

/** Opens the rules of the mode. The round goes on: its clock belongs to everybody. */
export function HelpButton({ mode }: { mode: OnlineGameMode }) {
  const [isOpen, setIsOpen] = useState(false)
  const { HowToPlayModal } = neighbours
  return (
    <>
      <RulesButton onPress={() => setIsOpen(true)} />
      {HowToPlayModal && (
        <HowToPlayModal visible={isOpen} mode={mode} onClose={() => setIsOpen(false)} />
      )}
    </>
  )
}
