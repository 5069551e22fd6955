import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, { FadeIn, FadeOut, LayoutAnimationConfig } from 'react-native-reanimated'
import { MysteryTwistVariant } from '@/core/experiments'
import { SwitchSelector } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { ClaimGiftSection } from './ClaimGiftSection'
import { useConfigStyles } from './ConfigRow'
import { FreeGiftCard } from './FreeGiftCard'

const GIFT_LEAVES = FadeOut.duration(400)
const TWIST_COMES = FadeIn.duration(470).delay(130)

export interface MysteryTwistRowProps {
  enabled: boolean
  onChange: (enabled: boolean) => void
  unlocked: boolean
  onOpenGiftModal: () => void
  variant: MysteryTwistVariant
}

/** The twist's switch, or the gift that it waits in. */
export function MysteryTwistRow({
  enabled,
  onChange,
  unlocked,
  onOpenGiftModal,
  variant,
}: MysteryTwistRowProps) {
  if (variant !== MysteryTwistVariant.V2) {
    return unlocked ? (
      <TwistCard enabled={enabled} onChange={onChange} />
    ) : (
      <ClaimGiftSection onPress={onOpenGiftModal} />
    )
  }
  return (
    <LayoutAnimationConfig skipEntering>
      {unlocked ? (
        <Animated.View key="twist" entering={TWIST_COMES}>
          <TwistCard enabled={enabled} onChange={onChange} />
        </Animated.View>
      ) : (
        <Animated.View key="gift" exiting={GIFT_LEAVES} needsOffscreenAlphaCompositing>
          <FreeGiftCard onPress={onOpenGiftModal} />
        </Animated.View>
      )}
    </LayoutAnimationConfig>
  )
}

function TwistCard({ enabled, onChange }: Pick<MysteryTwistRowProps, 'enabled' | 'onChange'>) {
  const { t } = useTranslation()
  const styles = useConfigStyles()
  const title = t('mystery_twist.config_title')
  return (
    <View style={[styles.frame, styles.card]}>
      <View style={styles.cardTitleLine}>
        <Text style={styles.label}>{title}</Text>
        <SwitchSelector label={title} enabled={enabled} onToggle={onChange} />
      </View>
      <Text style={styles.description}>{t('mystery_twist.config_description')}</Text>
    </View>
  )
}
