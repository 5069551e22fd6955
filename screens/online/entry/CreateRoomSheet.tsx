import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { TextInput } from 'react-native'
import { OnlineStorage } from '@/core/deviceStorage'
import { fonts } from '@/core/palette'
import { roomService } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { RoomSheet } from './RoomSheet'
import { failureReport } from './roomEntry'

interface CreateRoomSheetProps {
  name: string
  onChangeName: (name: string) => void
  onClose: () => void
  onCreated: () => void
}

export function CreateRoomSheet({ name, onChangeName, onClose, onCreated }: CreateRoomSheetProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const nameField = useRef<TextInput>(null)
  const isRunning = useRef(false)
  const [loading, setLoading] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const hostName = name.trim()

  async function create() {
    if (isRunning.current || !hostName) return
    isRunning.current = true
    setLoading(true)
    setHasFailed(false)
    const [result] = await Promise.all([
      roomService.createRoom(hostName),
      OnlineStorage.setDisplayName(hostName),
    ])
    isRunning.current = false
    setLoading(false)
    if (!result) return onCreated()
    if (result.ok) {
      mixpanelService.logEvent('room_created', { connect_ms: result.connectMs })
      onCreated()
    } else {
      mixpanelService.logEvent('room_create_failed', failureReport(result))
      setHasFailed(true)
    }
  }

  useAnnounced(hasFailed && t('online.error_create_failed'))
  return (
    <RoomSheet
      name={name}
      onChangeName={onChangeName}
      nameRef={nameField}
      onSubmitName={create}
      focusOnShow={nameField}
      action={{ title: t('online.create_room'), loading, disabled: !hostName, onPress: create }}
      onClose={onClose}
    >
      {hasFailed && <Text style={styles.failure}>{t('online.error_create_failed')}</Text>}
    </RoomSheet>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  failure: {
    color: colors.red300,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 16,
    lineHeight: isPhone ? 19 : 22,
    textAlign: 'center',
  },
}))
