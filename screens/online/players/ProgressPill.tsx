import { useIsFocused } from 'expo-router'
import type { ComponentType } from 'react'
import { View } from 'react-native'
import type { IconProps } from '@/ui-kit/icons'
import { useTheme } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { GlassPill, PillLabel } from '../pieces/labels'
import { WaitingDots } from '../pieces/WaitingDots'

interface ProgressPillProps {
  icon: ComponentType<IconProps>
  label: string
}

/** Says what everybody is waiting for. */
export function ProgressPill({ icon: Icon, label }: ProgressPillProps) {
  const { isPhone } = useTheme()
  // The lobby stays below the host's other screens, also when somebody else becomes the host.
  useAnnounced(useIsFocused() && label)
  return (
    <View style={{ alignItems: 'center' }}>
      <GlassPill style={{ paddingVertical: 12, paddingHorizontal: 20 }}>
        <View>
          <Icon size={isPhone ? 18 : 20} color="white" />
        </View>
        <PillLabel style={{ flexShrink: 1, fontVariant: ['tabular-nums'] }}>{label}</PillLabel>
        <WaitingDots size={5} gap={5} />
      </GlassPill>
    </View>
  )
}
