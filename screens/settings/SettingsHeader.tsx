import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { colors, fonts, headingShadow, withAlpha } from '@/core/palette'
import { ChevronLeftIcon, CloseIcon, IconButton } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { createStyles } from '@/ui-kit/theme'

const BUTTON_SIZE = 32

interface SettingsHeaderProps {
  title: string
  onBack?: () => void
  onClose?: () => void
}

export function SettingsHeader({ title, onBack, onClose }: SettingsHeaderProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        {onBack && (
          <IconButton
            size={BUTTON_SIZE}
            onPress={onBack}
            aria-label={t('settings.title')}
            style={styles.button}
          >
            <ChevronLeftIcon size={16} />
          </IconButton>
        )}
      </View>
      <FitText role="heading" style={styles.title}>
        {title}
      </FitText>
      <View style={styles.side}>
        {onClose && (
          <IconButton
            size={BUTTON_SIZE}
            onPress={onClose}
            aria-label={t('common.close')}
            style={styles.button}
          >
            <CloseIcon size={13} />
          </IconButton>
        )}
      </View>
    </View>
  )
}

const useStyles = createStyles(({ isPhone, headerTopPadding, headerHorizontalPadding }) => ({
  header: {
    // The touch areas of its buttons reach over the list.
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: headerTopPadding,
    paddingHorizontal: headerHorizontalPadding,
  },
  side: { width: BUTTON_SIZE, height: BUTTON_SIZE },
  button: { borderRadius: 16, backgroundColor: withAlpha(colors.white, 0.1) },
  title: {
    flex: 1,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 24 : 28,
    textAlign: 'center',
    ...headingShadow(colors.black),
  },
}))
