import { useState } from 'react'
import { View } from 'react-native'
import { CategorySelectionHeader } from '../CategorySelectionHeader'
import { DashedBorder } from '../DashedBorder'
import { NumberSelector } from '../NumberSelector'
import { PlayersCountPill } from '../PlayersCountPill'
import { SwitchSelector } from '../SwitchSelector'
import { TimeSelector } from '../TimeSelector'
import { Shelf } from './Shelf'

const nothing = () => {}

export function ControlsPage() {
  const [enabled, setEnabled] = useState(true)
  const [count, setCount] = useState(1)
  const [seconds, setSeconds] = useState(120)
  const number = { value: count, minValue: 1, maxValue: 3, onValueChange: setCount }
  const time = { seconds, minSeconds: 30, maxSeconds: 300, onValueChange: setSeconds }
  return (
    <>
      <CategorySelectionHeader onBackPress={nothing} onInfoPress={nothing} />
      <CategorySelectionHeader onBackPress={nothing} onInfoPress={nothing} playersCount={5} />
      <Shelf title="Switches">
        <SwitchSelector label="Hints" enabled={enabled} onToggle={setEnabled} />
        <SwitchSelector label="Hints off" enabled={!enabled} onToggle={(on) => setEnabled(!on)} />
        <SwitchSelector label="Vibration" compact={true} enabled={enabled} onToggle={setEnabled} />
      </Shelf>
      <Shelf title="Steppers">
        <NumberSelector label="Imposters" {...number} />
        <NumberSelector label="Imposters" compact={true} {...number} />
        <TimeSelector label="Duration" {...time} />
        <TimeSelector label="Duration" compact={true} padMinutes={true} {...time} />
      </Shelf>
      <Shelf title="Details">
        <PlayersCountPill count={12} />
        <View style={{ width: 160, height: 64 }}>
          <DashedBorder radius={30} strokeWidth={1} dashArray="6,6" />
        </View>
        <View style={{ width: 120, height: 80 }}>
          <DashedBorder />
        </View>
      </Shelf>
    </>
  )
}
