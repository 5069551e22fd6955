import type { ReactNode } from 'react'
import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { createStyles, type Theme } from '@/ui-kit/theme'

/** Free space below every row and card. On short phones the last row comes into view with less. */
export const rowGap = ({ isShort }: Pick<Theme, 'isShort'>) => (isShort ? 10 : 16)

/** One setting: its name and the control that changes it. */
export function ConfigRow({ label, children }: { label: string; children: ReactNode }) {
  const styles = useConfigStyles()
  return (
    <View style={[styles.frame, styles.row]}>
      <FitText lines={2} style={styles.label}>
        {label}
      </FitText>
      {children}
    </View>
  )
}

/** The frame that all rows and cards of the settings share. */
export const useConfigStyles = createStyles(({ colors, isPhone, isShort }) => ({
  frame: {
    marginHorizontal: 24,
    marginBottom: rowGap({ isShort }),
    borderWidth: 2,
    borderColor: colors.rose400,
    backgroundColor: withAlpha(colors.violet950, 0.6),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: isShort ? 56 : isPhone ? 64 : 74,
    paddingVertical: 8,
    paddingStart: 22,
    paddingEnd: 16,
    borderRadius: 40,
  },
  card: {
    gap: 8,
    paddingTop: 14,
    paddingBottom: 18,
    paddingStart: 22,
    paddingEnd: 16,
    borderRadius: 30,
  },
  cardTitleLine: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: {
    flex: 1,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 16 : 18,
  },
  description: {
    color: withAlpha(colors.white, 0.7),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 16,
    lineHeight: isPhone ? 18 : 21,
  },
}))
