import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { ToolbarShell } from '@/screens/round/shared/drawing/DrawingToolbar'
import { FitText } from '@/ui-kit/FitText'
import { EyeIcon } from '@/ui-kit/icons'
import { createStyles, useTheme } from '@/ui-kit/theme'

const DIMMED_OPACITY = 0.35

/** Stands where the drawer has their tools. */
export const WatchingBar = memo(function WatchingBar({ dimmed }: { dimmed: boolean }) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  return (
    <View style={dimmed && { opacity: DIMMED_OPACITY }}>
      <ToolbarShell style={styles.bar}>
        <EyeIcon size={isPhone ? 20 : 24} />
        <FitText minScale={0.8} style={styles.label}>
          {t('online.watching_drawing')}
        </FitText>
      </ToolbarShell>
    </View>
  )
})

const useStyles = createStyles(({ colors, isPhone }) => ({
  bar: { justifyContent: 'center', gap: 10, paddingHorizontal: 16 },
  label: {
    flexShrink: 1,
    color: withAlpha(colors.white, 0.85),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 15 : 18,
  },
}))
