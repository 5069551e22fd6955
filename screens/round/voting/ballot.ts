/** The ids of the chosen suspects, in the order of their choice. */
export type Ballot = readonly string[]

/** A single choice moves but can't be emptied; of several, each can be taken back. */
export function canToggle(ballot: Ballot, id: string, required: number): boolean {
  const isChosen = ballot.includes(id)
  return required === 1 ? !isChosen : isChosen || ballot.length < required
}

export function toggle(ballot: Ballot, id: string, required: number): Ballot {
  if (!canToggle(ballot, id, required)) return ballot
  if (required === 1) return [id]
  return ballot.includes(id) ? ballot.filter((chosen) => chosen !== id) : [...ballot, id]
}
