import { useFocusEffect, useLocalSearchParams } from 'expo-router'
import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { resolveCombinedMenu } from '@/core/experiments'
import { fonts, headingShadow } from '@/core/palette'
import { createPlayers } from '@/core/players'
import { isOnlineModeEnabled, subscribeFlags } from '@/core/remoteConfig'
import { setPlayers, useAppDispatch } from '@/core/store'
import { loadFirebase } from '@/platform/firebase'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { navigateToCategorySelection } from '@/services/navigation'
import { AppScreen, BottomActionBar, IconButton, SettingsIcon } from '@/ui-kit'
import { Reachable } from '@/ui-kit/Reachable'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useLatest } from '@/ui-kit/useLatest'
import { useOnce } from '@/ui-kit/useOnce'
import { OnlineSetupPanel } from '../../online'
import { ReturningToRoom } from '../../online/entry/ReturningToRoom'
import { BesideLocalPage } from './BesideLocalPage'
import { LocalPlayersPanel } from './LocalPlayersPanel'
import { FriendsAtFoot, fetchMenuPictures } from './laterSheets'
import { PlayersModePager } from './PlayersModePager'
import { PlayersModeTabs } from './PlayersModeTabs'
import type { PlayersMode } from './playersModes'
import { SetupSheets } from './SetupSheets'
import { useKeyboardVisible } from './useKeyboardVisible'
import { usePlayerSlots } from './usePlayerSlots'
import { usePlayersTabs } from './usePlayersTabs'

type SetupRouteParams = {
  tab?: string
  joinCode?: string
  joinAt?: string
  /** The page of the room with the join code was loaded again. */
  returns?: string
  endedReason?: string
  endedAt?: string
}

/** Where every game starts: the names of those who share this phone, or the way into an online room. */
export function AddPlayersScreen() {
  const { joinCode, returns } = useLocalSearchParams<SetupRouteParams>()
  const [isRefused, setIsRefused] = useState(false)
  if (!joinCode || !returns || isRefused) return <Players />
  return <ReturningToRoom code={joinCode} onRefused={() => setIsRefused(true)} />
}

function Players() {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const once = useOnce()
  const { tab, joinCode, joinAt, endedReason, endedAt } = useLocalSearchParams<SetupRouteParams>()
  const source = joinCode ? 'invite_link' : 'app'
  const isOnlineAvailable = useSyncExternalStore(subscribeFlags, isOnlineModeEnabled)

  const roster = usePlayerSlots()
  const { order, modes, mode, progress, switchTo } = usePlayersTabs({
    isOnlineAvailable,
    routeTab: tab,
    joinAt,
  })
  const isKeyboardVisible = useKeyboardVisible()
  const [freeHeight, setFreeHeight] = useState(0)

  useEffect(() => {
    void resolveCombinedMenu()
  }, [])
  useSetupViewed(source, mode, isOnlineAvailable)
  const hasNames = roster.slots.some(({ name }) => name !== '')
  useEffect(() => {
    if (hasNames) void fetchMenuPictures()
  }, [hasNames])

  const isOnlineActive = mode === 'online'
  useEffect(() => {
    // Whoever opens a room needs it. On a slow connection it comes beside the page, not after it.
    if (isOnlineActive) loadFirebase().catch(() => {})
  }, [isOnlineActive])
  const onlinePage = useMemo(
    () =>
      isOnlineAvailable ? (
        <OnlineSetupPanel active={isOnlineActive} joinCode={joinCode} joinAt={joinAt} />
      ) : undefined,
    [isOnlineAvailable, isOnlineActive, joinCode, joinAt],
  )

  const goOn = () =>
    once.run(() => {
      const players = createPlayers(roster.slots.map((slot) => slot.name))
      dispatch(setPlayers(players))
      mixpanelService.logEvent('players_selected', {
        players_count: players.length,
        ui: 'new',
        source,
      })
      roster.dropEmptySlots()
      navigateToCategorySelection()
    })

  const [isSettingsOpen, setIsSettingsOpen] = useState(false)
  return (
    <AppScreen background="main">
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          {t(isOnlineAvailable ? 'player_setup.title' : 'player_setup.title_add')}
        </Text>
        <View style={styles.settings}>
          <IconButton
            edge="end"
            iconWidth={isPhone ? 26 : 29}
            onPress={() => setIsSettingsOpen(true)}
            aria-label={t('settings.title')}
          >
            <SettingsIcon size={isPhone ? 26 : 29} />
          </IconButton>
        </View>
      </View>
      {isOnlineAvailable && (
        <View style={styles.tabs}>
          <PlayersModeTabs modes={modes} mode={mode} progress={progress} onChange={switchTo} />
        </View>
      )}
      <PlayersModePager
        key={order}
        modes={modes}
        mode={mode}
        progress={progress}
        onModeChange={switchTo}
        pages={{
          local: (
            <LocalPlayersPanel
              active={!isOnlineActive}
              players={roster}
              onFreeHeight={setFreeHeight}
            />
          ),
          online: onlinePage,
        }}
      />
      <BesideLocalPage localIndex={modes.indexOf('local')} progress={progress}>
        <Reachable when={!isOnlineActive}>
          <BottomActionBar
            variant="red"
            title={t('common.continue')}
            visible={!isKeyboardVisible}
            disabled={!roster.canContinue}
            hint={roster.canContinue ? undefined : t('player_setup.min_to_start')}
            onPress={goOn}
            backdrop={<FriendsAtFoot freeHeight={freeHeight} />}
          />
        </Reachable>
      </BesideLocalPage>
      <SetupSheets
        isSettingsOpen={isSettingsOpen}
        onSettingsClose={() => setIsSettingsOpen(false)}
        endedReason={endedReason}
        endedAt={endedAt}
      />
    </AppScreen>
  )
}

/** The page and its tab are reported as they were when the group came from this source. */
function useSetupViewed(source: string, tab: PlayersMode, isOnlineAvailable: boolean) {
  const shown = useLatest({ source, tab, online_available: isOnlineAvailable })
  const viewed = useRef(shown.current)
  useFocusEffect(
    useCallback(() => {
      if (viewed.current.source !== source) viewed.current = shown.current
      mixpanelService.logEvent('players_setup_viewed', { ui: 'new', ...viewed.current })
    }, [source]),
  )
}

const useStyles = createStyles(({ colors, isPhone, headerTopPadding, listHorizontalPadding }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    marginTop: headerTopPadding,
    marginHorizontal: listHorizontalPadding,
    marginBottom: 10,
  },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 26 : 30,
    ...headingShadow(colors.red900),
  },
  settings: { position: 'absolute', end: 0 },
  tabs: { marginHorizontal: listHorizontalPadding },
}))
