import { useState } from 'react'
import { colors } from '@/core/palette'
import { GradientButton } from '../GradientButton'
import { HoldToConfirmButton } from '../HoldToConfirmButton'
import { IconButton } from '../IconButton'
import { ArrowClockwiseIcon, ChevronLeftIcon, InfoCircleIcon, SettingsIcon } from '../icons'
import { PrimaryButton } from '../PrimaryButton'
import { SecondaryButton } from '../SecondaryButton'
import { TextLinkButton } from '../TextLinkButton'
import { TimerActions } from '../TimerActions'
import { Shelf } from './Shelf'

const nothing = () => {}

export function ButtonsPage() {
  const [isPaused, setIsPaused] = useState(false)
  const [holds, setHolds] = useState(0)
  return (
    <>
      <Shelf title="Primary">
        <PrimaryButton title="Continue" variant="whiteRed" />
        <PrimaryButton title="I'm In!" />
        <PrimaryButton
          title="Play Again"
          variant="whiteGreen"
          trailingIcon={<ArrowClockwiseIcon color={colors.violet900} />}
        />
        <PrimaryButton title="Start Game" variant="black" shadowColor={colors.red800} />
        <PrimaryButton title="Leave" variant="danger" size="small" />
        <PrimaryButton title="Got It!" variant="whiteOutline" size="small" />
        <PrimaryButton
          title="A title that is much too long for its button"
          variant="whiteOutline"
        />
        <PrimaryButton title="Disabled" disabled={true} variant="whiteRed" />
        <PrimaryButton title="Disabled" disabled={true} variant="black" />
        <PrimaryButton title="Continue" loading={true} variant="whiteRed" />
        <PrimaryButton title="Join" loading={true} loadingTitle="Joining…" fullWidth={true} />
      </Shelf>
      <Shelf title="Others">
        <SecondaryButton title="Cancel" size="small" />
        <SecondaryButton title="Cancel" size="small" disabled={true} />
        <SecondaryButton title="Secondary" variant="amber600" />
        <TextLinkButton title="Skip" onPress={nothing} />
        <TextLinkButton title="Skip in bold" bold={true} onPress={nothing} />
        <GradientButton title="Rate Us" onPress={nothing} />
        <HoldToConfirmButton
          title={holds ? `Vote (${holds})` : 'Vote'}
          onComplete={() => setHolds(holds + 1)}
        />
        <IconButton aria-label="Back">
          <ChevronLeftIcon />
        </IconButton>
        <IconButton aria-label="Info">
          <InfoCircleIcon />
        </IconButton>
        <IconButton aria-label="Settings">
          <SettingsIcon />
        </IconButton>
      </Shelf>
      <TimerActions
        isPaused={isPaused}
        onTogglePause={() => setIsPaused(!isPaused)}
        onVote={nothing}
      />
    </>
  )
}
