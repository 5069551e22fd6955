import { useCallback, useRef, useState } from 'react'
import { Keyboard, type TextInput } from 'react-native'
import { MAX_PLAYERS } from '@/core/limits'
import { store } from '@/core/store'
import {
  canPlay,
  createSlots,
  emptySlot,
  makeUnique,
  nextStep,
  rename,
  withoutEmpty,
} from './playerSlots'

/** The roster that the group is typing, and which of its fields has the keyboard. */
export function usePlayerSlots() {
  const [slots, setSlots] = useState(() => createSlots(store.getState().game.players))
  const inputs = useRef(new Map<string, TextInput>())
  /** A slot just added: its field takes focus as soon as it is on screen. */
  const pendingFocus = useRef<string | null>(null)

  const registerInput = useCallback(
    (id: string) => (input: TextInput | null) => {
      if (!input) {
        inputs.current.delete(id)
        return
      }
      inputs.current.set(id, input)
      if (pendingFocus.current !== id) return
      pendingFocus.current = null
      input.focus()
    },
    [],
  )

  const addSlot = useCallback(() => {
    const slot = emptySlot()
    pendingFocus.current = slot.id
    setSlots((latest) => [...latest, slot])
  }, [])

  const submitSlot = (index: number) => {
    const step = nextStep(slots, index, MAX_PLAYERS)
    if (step === 'add') addSlot()
    else if (step === 'finish') Keyboard.dismiss()
    else inputs.current.get(step.focus)?.focus()
  }

  return {
    slots,
    canContinue: canPlay(slots),
    registerInput,
    renameSlot: (id: string, name: string) => setSlots((latest) => rename(latest, id, name)),
    ensureUniqueName: (id: string) => setSlots((latest) => makeUnique(latest, id)),
    addSlot,
    removeSlot: (id: string) => setSlots((latest) => latest.filter((slot) => slot.id !== id)),
    submitSlot,
    dropEmptySlots: () => setSlots(withoutEmpty),
  }
}

export type Roster = ReturnType<typeof usePlayerSlots>
