import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, View } from 'react-native'
import { MAX_PLAYERS, MIN_PLAYERS } from '@/core/limits'
import { showcaseMode } from '@/core/showcase'
import { KeyboardAwareScroll } from '@/platform/KeyboardAwareScroll'
import { showAlert } from '@/services/dialogs'
import { useVibration } from '@/services/vibration'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { SOFT_TOP } from '@/ui-kit/softEdges'
import { TouchArea } from '@/ui-kit/TouchArea'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { AddPlayerButton } from './AddPlayerButton'
import { ListItem } from './ListItem'
import { PlayerSlotRow } from './PlayerSlotRow'
import type { Roster } from './usePlayerSlots'
import { useRowsEndInView } from './useRowsEndInView'

const ENTRY_STEP_MS = 45

interface LocalPlayersPanelProps {
  /** Whether this page is the one shown. */
  active: boolean
  players: Roster
  /** Told how much of the page lies free below the rows. */
  onFreeHeight: (height: number) => void
}

/** The page where a group that shares one phone types its names. */
export function LocalPlayersPanel({ active, players, onFreeHeight }: LocalPlayersPanelProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const { slots } = players
  const [height, setHeight] = useState(0)
  const [rowsEnd, setRowsEnd] = useState(0)
  const freeHeight = rowsEnd > 0 ? height - rowsEnd : 0
  useEffect(() => onFreeHeight(freeHeight), [onFreeHeight, freeHeight])
  // A new group begins at its first row, however low the window.
  const list = useRowsEndInView(slots.length > MIN_PLAYERS ? rowsEnd : 0, height)
  const [firstSlots] = useState(slots)
  const enterDelay = (place: number) => (slots === firstSlots ? place * ENTRY_STEP_MS : 0)

  const type = (id: string, text: string) => {
    if (!showcaseMode.isCommand(text)) {
      players.renameSlot(id, text)
      return
    }
    showcaseMode.activate()
    triggerVibration()
    showAlert(t('player_setup.showcase_mode_activated'))
    players.renameSlot(id, '')
  }

  return (
    <KeyboardAwareScroll
      {...PASSED_BY_TAB_KEY}
      ref={list}
      enabled={active}
      bottomOffset={isPhone ? 182 : 188}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={SOFT_TOP}
      contentContainerStyle={styles.content}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {/* Browsers tell of a view's new size, not of its new place. */}
      <View onLayout={({ nativeEvent: { layout } }) => setRowsEnd(layout.y + layout.height)}>
        {slots.map(({ id, name }, index) => (
          <ListItem key={id} enterDelay={enterDelay(index)}>
            <PlayerSlotRow
              ref={players.registerInput(id)}
              number={index + 1}
              value={name}
              placeholder={
                index < MIN_PLAYERS
                  ? t('player_setup.placeholder_numbered', { number: index + 1 })
                  : t('player_setup.placeholder')
              }
              onChangeText={(text) => type(id, text)}
              onSubmitEditing={() => players.submitSlot(index)}
              onBlur={() => players.ensureUniqueName(id)}
              onRemove={index < MIN_PLAYERS ? undefined : () => players.removeSlot(id)}
            />
          </ListItem>
        ))}
        {slots.length < MAX_PLAYERS && (
          <ListItem key="add" enterDelay={enterDelay(slots.length)}>
            <AddPlayerButton label={t('player_setup.add_player')} onPress={players.addSlot} />
          </ListItem>
        )}
      </View>
      <TouchArea onPress={Keyboard.dismiss} style={styles.emptySpace} />
    </KeyboardAwareScroll>
  )
}

const useStyles = createStyles(({ isPhone, listHorizontalPadding }) => ({
  content: { flexGrow: 1, paddingTop: 16, paddingHorizontal: listHorizontalPadding },
  emptySpace: { height: isPhone ? 200 : 260 },
}))
