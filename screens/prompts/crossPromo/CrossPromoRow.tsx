import { useEffect, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { resolveCrossPromo, subscribeCrossPromo } from '@/core/experiments'
import { useStageSize } from '@/ui-kit/stageSize'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { CrossPromoCard } from './CrossPromoCard'
import { getCrossPromoApps, openCrossPromoApp } from './crossPromo'

const PHONE_CARD_WIDTH = 232
const GAP = 8

/** The maker's other games at the foot of the settings. Takes no room when there is none to offer. */
export function CrossPromoRow() {
  const { isPhone, listHorizontalPadding } = useTheme()
  const styles = useStyles()
  const { width } = useStageSize()
  const [apps, setApps] = useState(() => getCrossPromoApps())

  useEffect(() => {
    const stop = subscribeCrossPromo(() => setApps(getCrossPromoApps()))
    void resolveCrossPromo()
    return stop
  }, [])
  if (!apps.length) return null

  const cards = apps.map((app, i) => (
    <CrossPromoCard
      // biome-ignore lint/suspicious/noArrayIndexKey: the remote list may name a game twice.
      key={i}
      app={app}
      compact
      width={isPhone ? PHONE_CARD_WIDTH : Math.floor((width - 2 * listHorizontalPadding - GAP) / 2)}
      onPress={() => openCrossPromoApp(app, 'settings', i + 1)}
    />
  ))
  if (!isPhone) return <View style={styles.grid}>{cards}</View>
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.line}
      contentContainerStyle={styles.lineContent}
    >
      {cards}
    </ScrollView>
  )
}

const useStyles = createStyles(({ listHorizontalPadding }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingTop: 24, paddingBottom: 20 },
  /** Runs to the edges of the page, while its first card stands below the rows. */
  line: { flexGrow: 0, marginHorizontal: -listHorizontalPadding },
  lineContent: {
    gap: GAP,
    paddingTop: 24,
    paddingBottom: 20,
    paddingHorizontal: listHorizontalPadding,
  },
}))
