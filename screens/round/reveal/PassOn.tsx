import { useTranslation } from 'react-i18next'
import { fonts } from '@/core/palette'
import type { GamePlayer } from '@/core/players'
import { PrimaryButton } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'

interface PassOnProps {
  /** Who looks next; absent after the last player. */
  next?: Pick<GamePlayer, 'name'>
  shadowColor: string
  onPress: () => void
}

/** Says who gets the phone, or that the game can begin. */
export function PassOn({ next, shadowColor, onPress }: PassOnProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <>
      <Text style={styles.text}>
        {next
          ? t('role_reveal.pass_phone_to', { name: next.name || t('role_reveal.next_player') })
          : t('role_reveal.ready_to_start')}
      </Text>
      <PrimaryButton
        title={next ? t('common.continue') : t('role_reveal.start_game')}
        variant="black"
        shadowColor={shadowColor}
        onPress={onPress}
      />
    </>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  text: {
    marginBottom: 20,
    paddingHorizontal: 24,
    color: colors.black,
    fontFamily: fonts.title,
    fontSize: isPhone ? 20 : 24,
    textAlign: 'center',
  },
}))
