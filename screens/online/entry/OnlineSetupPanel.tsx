import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { OnboardingStorage, OnlineStorage } from '@/core/deviceStorage'
import { colors } from '@/core/palette'
import { ensureSignedIn } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { navigateIntoRoom } from '../flow/onlineNavigation'
import { ActionCard, type ActionCardLook } from './ActionCard'
import { CreateRoomSheet } from './CreateRoomSheet'
import { FriendsLookIn } from './FriendsLookIn'
import { RoomCodeSheet } from './RoomCodeSheet'
import { useHasArrived } from './useHasArrived'
import { useInvite } from './useInvite'

const LOOKS: Record<'create' | 'join', ActionCardLook> = {
  create: {
    face: [colors.purple600, colors.purple800],
    rim: colors.purple200,
    depth: colors.indigo900,
  },
  join: { face: [colors.sky600, colors.blue800], rim: colors.sky200, depth: colors.blue950 },
}

export interface OnlineSetupPanelProps {
  /** The page is the one that is shown. */
  active: boolean
  joinCode?: string
  /** When the invite was accepted; each one opens the sheet anew. */
  joinAt?: string
}

/** The page of the players screen that leads into an online room. */
export function OnlineSetupPanel({ active, joinCode, joinAt }: OnlineSetupPanelProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const [name, setName] = useState('')
  const [sheet, setSheet] = useState<'create' | 'join'>()
  const [initialCode, setInitialCode] = useState<string>()
  const [pageHeight, setPageHeight] = useState(0)
  const [cardsHeight, setCardsHeight] = useState(0)

  const storedName = useStoredName()
  const hasArrived = useHasArrived()
  useFirstView(active, storedName, joinCode !== undefined)
  // Whoever empties the field finds their name there again when they come back, or with an invite.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it says when, not what.
  useEffect(() => {
    if (storedName) setName((typed) => typed || storedName)
  }, [storedName, hasArrived, joinCode, joinAt])
  const isReady = hasArrived && storedName !== undefined
  useInvite({ code: joinCode, acceptedAt: joinAt }, isReady, (code) => {
    setInitialCode(code)
    setSheet('join')
  })

  function open(action: 'create' | 'join') {
    mixpanelService.logEvent('online_setup_action_tapped', { action })
    setSheet(action)
  }
  function close() {
    setSheet(undefined)
    setInitialCode(undefined)
  }
  const sheetProps = { name, onChangeName: setName, onClose: close }

  return (
    <View
      style={{ flex: 1 }}
      onLayout={({ nativeEvent }) => setPageHeight(nativeEvent.layout.height)}
    >
      <FriendsLookIn freeHeight={pageHeight - cardsHeight} />
      <ScrollView
        {...PASSED_BY_TAB_KEY}
        showsVerticalScrollIndicator={false}
        onContentSizeChange={(_width, height) => setCardsHeight(height)}
        contentContainerStyle={styles.cards}
      >
        <ActionCard
          source={require('@/assets/images/online/create-room.png')}
          imageLeft={isPhone ? 12 : 18}
          title={t('online.create_room')}
          description={t('online.create_room_description')}
          look={LOOKS.create}
          onPress={() => open('create')}
        />
        <ActionCard
          source={require('@/assets/images/online/join-room.png')}
          imageLeft={isPhone ? 14 : 20}
          title={t('online.join_room')}
          description={t('online.join_room_description')}
          look={LOOKS.join}
          onPress={() => open('join')}
        />
      </ScrollView>
      {sheet === 'create' && (
        <CreateRoomSheet
          {...sheetProps}
          onCreated={() => {
            close()
            void OnboardingStorage.completeByHosting()
            navigateIntoRoom()
          }}
        />
      )}
      {sheet === 'join' && (
        <RoomCodeSheet
          {...sheetProps}
          initialCode={initialCode}
          onJoined={() => {
            close()
            navigateIntoRoom()
          }}
        />
      )}
    </View>
  )
}

/** The name that the player had the last time; undefined until it has been read. */
function useStoredName(): string | undefined {
  const [storedName, setStoredName] = useState<string>()
  useEffect(() => {
    void OnlineStorage.getDisplayName().then(setStoredName)
  }, [])
  return storedName
}

function useFirstView(active: boolean, storedName: string | undefined, hasInvite: boolean) {
  const isSignedIn = useRef(false)
  const isLogged = useRef(false)
  useEffect(() => {
    if (!active) return
    if (!isSignedIn.current) {
      isSignedIn.current = true
      // Only ahead of time: entering a room signs in again, and tells what goes wrong.
      ensureSignedIn().catch(() => {})
    }
    if (storedName === undefined || isLogged.current) return
    isLogged.current = true
    mixpanelService.logEvent('online_setup_viewed', {
      name_prefilled: storedName !== '',
      has_invite: hasInvite,
    })
  }, [active, storedName, hasInvite])
}

const useStyles = createStyles(({ listHorizontalPadding }) => ({
  cards: { gap: 20, paddingTop: 26, paddingBottom: 24, paddingHorizontal: listHorizontalPadding },
}))
