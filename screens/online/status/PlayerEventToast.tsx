import type { ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { RoomPlayer } from '@/core/onlineRoom'
import { colors, fonts } from '@/core/palette'
import type { TextKey } from '@/core/textKey'
import { CharacterAvatar } from '@/ui-kit'
import { ExitIcon, WifiIcon, WifiSlashIcon } from '@/ui-kit/icons'
import { Text } from '@/ui-kit/Text'
import { useTheme } from '@/ui-kit/theme'
import type { RosterEventKind } from './rosterEvents'
import { Toast } from './Toast'

interface EventLook {
  readonly text: TextKey
  readonly icon: ReactElement
  readonly highlight: string
}

const EVENTS: Record<RosterEventKind | 'connectionLost', EventLook> = {
  left: { text: 'online.player_left', icon: <ExitIcon />, highlight: colors.red500 },
  removed: { text: 'online.player_removed', icon: <ExitIcon />, highlight: colors.red500 },
  back: {
    text: 'online.player_back',
    icon: <WifiIcon size={26} color={colors.green500} />,
    highlight: colors.green500,
  },
  connectionLost: {
    text: 'online.player_connection_lost',
    icon: <WifiSlashIcon size={26} color={colors.amber600} gapColor={colors.violet950} />,
    highlight: colors.amber600,
  },
}

/** Stands for the name while the sentence is taken apart, so that no name is read as markup. */
const NAME = '\u0000'

interface PlayerEventToastProps {
  event: keyof typeof EVENTS
  player: Pick<RoomPlayer, 'name' | 'characterImageName'>
  onDismiss?: () => void
}

/** News about another player, with their face. */
export function PlayerEventToast({ event, player, onDismiss }: PlayerEventToastProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const { text, icon, highlight } = EVENTS[event]
  const [before = '', marked = '', after = ''] = t(text, { name: NAME })
    .split(/<\/?hl>/)
    .map((part) => part.replace(NAME, () => player.name))
  const side = isPhone ? 42 : 50
  return (
    <Toast
      leading={
        player.characterImageName && (
          <View style={{ width: side, height: side }}>
            <CharacterAvatar
              characterImageName={player.characterImageName}
              radius={isPhone ? 10 : 12}
              borderWidth={0.5}
            />
          </View>
        )
      }
      message={`${before}${marked}${after}`}
      trailing={icon}
      onDismiss={onDismiss}
    >
      {before}
      <Text style={{ color: highlight, fontFamily: fonts.bold }}>{marked}</Text>
      {after}
    </Toast>
  )
}
