import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { MIN_PLAYERS } from '@/core/limits'
import type { RoomPlayer } from '@/core/onlineRoom'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { announce } from '@/platform/screenReader'
import { roomService } from '@/room-engine'
import { activePlayers, canStartGame, connectedPlayers } from '@/room-engine/rules/players'
import { TutorialModal } from '@/screens/help/tutorial/TutorialModal'
import { useWarmPacks } from '@/screens/setup/config/useWarmPacks'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import {
  AppScreen,
  BottomActionBar,
  CloseIcon,
  IconButton,
  InfoCircleIcon,
  PlovixLogo,
} from '@/ui-kit'
import { BottomScrim, useListStyle } from '@/ui-kit/BottomActionBar'
import { ClockIcon, UsersAltIcon } from '@/ui-kit/icons'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useLeaveRoom } from '../actions/useLeaveRoom'
import { useRoomAction } from '../actions/useRoomAction'
import { openOnlineGameSetup } from '../flow/onlineNavigation'
import { OnlineHeaderTitle } from '../pieces/labels'
import { RoomLoading } from '../pieces/RoomLoading'
import { LobbyPlayerCard } from '../players/LobbyPlayerCard'
import { MinPlayersCard } from '../players/MinPlayersCard'
import { ProgressPill } from '../players/ProgressPill'
import { RemovePlayerPrompt } from './RemovePlayerPrompt'
import { type InviteLayout, RoomInviteCard } from './RoomInviteCard'
import { useInviteLink } from './useInviteLink'
import { useLobbyTutorial } from './useLobbyTutorial'
import { usePicturesToCome } from './usePicturesToCome'
import { useShareInvite } from './useShareInvite'

const COLUMNS = 3
/** From this height two rows have room under the whole invite. */
const ROOMY_FROM = { phone: 935, tablet: 1230 }
const SCRIM = { colors: [withAlpha(colors.red400, 0), colors.red400], locations: [0, 0.8] }

/** Where the players of a room gather before each round. */
export function OnlineLobbyScreen() {
  useKeepAwake()
  const { requestLeave, leaveModal } = useLeaveRoom('lobby')
  const code = useAppSelector((state) => state.room.code)
  if (!code) return <RoomLoading onLeave={requestLeave}>{leaveModal}</RoomLoading>
  return (
    <AppScreen background="main">
      <Lobby code={code} onLeave={requestLeave} />
      {leaveModal}
    </AppScreen>
  )
}

function Lobby({ code, onLeave }: { code: string; onLeave: () => void }) {
  const { t } = useTranslation()
  const styles = useStyles()
  const isHost = useAppSelector((state) => state.room.isHost)
  const roomPlayers = useAppSelector((state) => state.room.players)
  const players = activePlayers(roomPlayers)
  const missing = MIN_PLAYERS - connectedPlayers(roomPlayers).length
  const tutorial = useLobbyTutorial(isHost, players.length)
  const link = useInviteLink(code)
  const share = useShareInvite(code, link)
  const listStyle = useListStyle()
  const layout = useInviteLayout(players.length + (missing > 0 ? 1 : 0))
  useLobbyViewed(isHost, players.length)
  // The host's phone deals them. Later they would wait for the menu's many pictures.
  useWarmPacks(isHost && 'words')
  usePicturesToCome()

  return (
    <>
      <Header isHost={isHost} onInfo={tutorial.open} onLeave={onLeave} />
      <ScrollView
        {...PASSED_BY_TAB_KEY}
        showsVerticalScrollIndicator={false}
        style={listStyle}
        contentContainerStyle={styles.list}
      >
        <RoomInviteCard
          code={code}
          link={link}
          layout={layout}
          onShare={() => share('invite_card')}
        />
        <View style={[styles.heading, layout !== 'poster' && styles.compactHeading]}>
          <OnlineHeaderTitle>{t('online.players_title')}</OnlineHeaderTitle>
          <View style={styles.count}>
            <UsersAltIcon />
            <Text style={styles.countLabel}>
              {t('online.joined_count', { count: players.length })}
            </Text>
          </View>
        </View>
        <Players players={players} missing={missing} onInvite={() => share('players_card')} />
      </ScrollView>
      {isHost ? (
        <BottomActionBar
          variant="red"
          visible
          title={t('common.continue')}
          disabled={!canStartGame(roomPlayers)}
          onPress={() => {
            mixpanelService.logEvent('online_lobby_continue_tapped', {
              players_count: players.length,
            })
            openOnlineGameSetup('start')
          }}
        />
      ) : (
        players.length > 0 && <GuestWaits missing={missing} />
      )}
      {tutorial.source && (
        <TutorialModal
          visible
          source={tutorial.source}
          opensByItself={tutorial.opensByItself}
          onClose={tutorial.close}
        />
      )}
    </>
  )
}

interface HeaderProps {
  isHost: boolean
  onInfo: () => void
  onLeave: () => void
}

function Header({ isHost, onInfo, onLeave }: HeaderProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const infoSize = isPhone ? 24 : 29
  const closeSize = isPhone ? 18 : 20
  return (
    <View style={styles.header}>
      <PlovixLogo width={isPhone ? 100 : 120} />
      <View style={styles.headerEnd}>
        <IconButton onPress={onInfo} aria-label={t('modals.how_to_play.title')}>
          <InfoCircleIcon size={infoSize} />
        </IconButton>
        <IconButton
          edge="end"
          iconWidth={closeSize}
          onPress={onLeave}
          aria-label={t(isHost ? 'online.close_room' : 'online.leave')}
        >
          <CloseIcon size={closeSize} />
        </IconButton>
      </View>
    </View>
  )
}

interface PlayersProps {
  players: readonly RoomPlayer[]
  missing: number
  onInvite: () => void
}

/** Everybody in the order of joining. The host can remove the others. */
function Players({ players, missing, onInvite }: PlayersProps) {
  const styles = useStyles()
  const { run } = useRoomAction()
  const { isHost, myUid, meta } = useAppSelector((state) => state.room)
  const [kickTarget, setKickTarget] = useState<RoomPlayer>()
  useJoinNews(players)

  async function remove({ uid, connected }: RoomPlayer) {
    setKickTarget(undefined)
    if ((await run('kick_player', () => roomService.kickPlayer(uid))) !== 'done') return
    mixpanelService.logEvent('lobby_player_kicked', {
      players_count: players.length,
      target_connected: connected,
    })
  }
  return (
    <View style={styles.grid}>
      {players.map((player) => {
        const isYou = player.uid === myUid
        return (
          <View key={player.uid} style={styles.cell}>
            <LobbyPlayerCard
              player={player}
              isYou={isYou}
              isHost={player.uid === meta?.hostUid}
              onKick={isHost && !isYou ? () => setKickTarget(player) : undefined}
            />
          </View>
        )
      })}
      {missing > 0 && (
        <View style={styles.cell}>
          <MinPlayersCard missing={missing} onInvite={onInvite} />
        </View>
      )}
      {isHost && kickTarget && (
        <RemovePlayerPrompt
          player={kickTarget}
          onRemove={() => remove(kickTarget)}
          onClose={() => setKickTarget(undefined)}
        />
      )}
    </View>
  )
}

/** Screen readers hear who has come. */
function useJoinNews(players: readonly RoomPlayer[]) {
  const { t } = useTranslation()
  const known = useRef(players)
  useEffect(() => {
    const before = new Set(known.current.map(({ uid }) => uid))
    known.current = players
    for (const { uid, name } of players) {
      // A player who has just come in isn't told about those who were there before.
      if (before.size && !before.has(uid)) {
        announce(`${name}, ${t('online.joined_count', { count: players.length })}`)
      }
    }
  }, [players, t])
}

function GuestWaits({ missing }: { missing: number }) {
  const { t } = useTranslation()
  const { isShort } = useTheme()
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  const label =
    missing > 0 ? t('online.waiting_for_players', { count: missing }) : t('online.waiting_for_host')
  return (
    <>
      <BottomScrim gradient={SCRIM} />
      <View style={[styles.waiting, { bottom: bottom + (isShort ? 12 : 36) }]}>
        <View style={styles.waitingBack}>
          <ProgressPill icon={ClockIcon} label={label} />
        </View>
      </View>
    </>
  )
}

/**
 * The invite gets lower when the players need the height: in most windows for a second row, in short
 * ones even for the first.
 */
function useInviteLayout(seats: number): InviteLayout {
  const { height } = useStageSize()
  const { isPhone, isShort } = useTheme()
  const hasSecondRow = seats > COLUMNS
  if (isShort) return hasSecondRow ? 'flat' : 'compact'
  return hasSecondRow && height < ROOMY_FROM[isPhone ? 'phone' : 'tablet'] ? 'compact' : 'poster'
}

function useLobbyViewed(isHost: boolean, playersCount: number) {
  const isLogged = useRef(false)
  useEffect(() => {
    if (isLogged.current || playersCount === 0) return
    isLogged.current = true
    mixpanelService.logEvent('online_lobby_viewed', {
      is_host: isHost,
      players_count: playersCount,
    })
  }, [isHost, playersCount])
}

const useStyles = createStyles(
  ({
    colors,
    isPhone,
    isShort,
    headerTopPadding,
    headerHorizontalPadding,
    listHorizontalPadding,
  }) => ({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingTop: headerTopPadding,
      paddingBottom: isShort ? 0 : 6,
      paddingHorizontal: headerHorizontalPadding,
    },
    headerEnd: { flexDirection: 'row', alignItems: 'center', gap: 18 },
    list: { paddingBottom: 160, paddingHorizontal: listHorizontalPadding },
    heading: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 10,
      marginTop: 24,
      marginBottom: 22,
    },
    compactHeading: { marginTop: isShort ? 4 : 10, marginBottom: isShort ? 12 : 14 },
    count: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingVertical: 6,
      paddingHorizontal: 12,
      borderRadius: 40,
      backgroundColor: colors.white,
    },
    countLabel: { color: colors.black, fontFamily: fonts.bold, fontSize: isPhone ? 13 : 16 },
    grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '2%', rowGap: 18 },
    cell: { width: '32%' },
    waiting: {
      position: 'absolute',
      start: 24,
      end: 24,
      alignItems: 'center',
      pointerEvents: 'none',
    },
    // Else the players' names would show through.
    waitingBack: { borderRadius: 40, backgroundColor: colors.red400 },
  }),
)
