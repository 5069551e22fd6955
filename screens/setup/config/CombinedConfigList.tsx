import { useTranslation } from 'react-i18next'
import { MAX_GAME_DURATION, MIN_GAME_DURATION } from '@/core/limits'
import {
  MAX_DRAWING_ROUNDS,
  MAX_DRAWING_TURN_S,
  MIN_DRAWING_ROUNDS,
  MIN_DRAWING_TURN_S,
} from '@/core/onlineRoom'
import { NumberSelector, SwitchSelector, TimeSelector } from '@/ui-kit'
import { ConfigRow } from './ConfigRow'
import { MysteryTwistRow, type MysteryTwistRowProps } from './MysteryTwistRow'

const DRAWING_TURN_STEP_S = 10

export interface CombinedConfigListProps {
  imposterCount: number
  maxImposters: number
  onImposterCountChange: (count: number) => void
  /** Seconds. */
  gameDuration: number
  onGameDurationChange: (seconds: number) => void
  hintsEnabled: boolean
  onHintsChange: (enabled: boolean) => void
  showHints?: boolean
  /** Absent where there is no twist, and until it is known whether it is unlocked. */
  mysteryTwist?: MysteryTwistRowProps
  /** Given in online drawing games, which have turns in place of a duration. */
  drawing?: {
    readonly rounds: number
    readonly onRoundsChange: (rounds: number) => void
    /** Seconds. */
    readonly turnDuration: number
    readonly onTurnDurationChange: (seconds: number) => void
  }
}

/** The rules of the next round that the group can change. */
export function CombinedConfigList({
  imposterCount,
  maxImposters,
  onImposterCountChange,
  gameDuration,
  onGameDurationChange,
  hintsEnabled,
  onHintsChange,
  showHints = true,
  mysteryTwist,
  drawing,
}: CombinedConfigListProps) {
  const { t } = useTranslation()
  const imposters = t('game_config.imposters')
  const rounds = t('game_config.drawing_rounds')
  const turnDuration = t('game_config.drawing_turn_duration')
  const duration = t('game_config.duration')
  const hints = t('game_config.hints')
  return (
    <>
      {mysteryTwist && <MysteryTwistRow {...mysteryTwist} />}
      <ConfigRow label={imposters}>
        <NumberSelector
          compact
          label={imposters}
          value={imposterCount}
          minValue={1}
          maxValue={maxImposters}
          onValueChange={onImposterCountChange}
        />
      </ConfigRow>
      {drawing ? (
        <>
          <ConfigRow label={rounds}>
            <NumberSelector
              compact
              label={rounds}
              value={drawing.rounds}
              minValue={MIN_DRAWING_ROUNDS}
              maxValue={MAX_DRAWING_ROUNDS}
              onValueChange={drawing.onRoundsChange}
            />
          </ConfigRow>
          <ConfigRow label={turnDuration}>
            <TimeSelector
              compact
              padMinutes
              label={turnDuration}
              seconds={drawing.turnDuration}
              minSeconds={MIN_DRAWING_TURN_S}
              maxSeconds={MAX_DRAWING_TURN_S}
              stepSeconds={DRAWING_TURN_STEP_S}
              onValueChange={drawing.onTurnDurationChange}
            />
          </ConfigRow>
        </>
      ) : (
        <ConfigRow label={duration}>
          <TimeSelector
            compact
            padMinutes
            label={duration}
            seconds={gameDuration}
            minSeconds={MIN_GAME_DURATION}
            maxSeconds={MAX_GAME_DURATION}
            onValueChange={onGameDurationChange}
          />
        </ConfigRow>
      )}
      {showHints && (
        <ConfigRow label={hints}>
          <SwitchSelector label={hints} enabled={hintsEnabled} onToggle={onHintsChange} />
        </ConfigRow>
      )}
    </>
  )
}
