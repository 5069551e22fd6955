import { router, useIsFocused } from 'expo-router'
import { type ComponentProps, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { getMaxImposters } from '@/core/limits'
import { type GameMode, hasWordOptions } from '@/core/modes'
import { useKeepAwake } from '@/platform/keepAwake'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { AppScreen, BottomActionBar } from '@/ui-kit'
import { BackButton, RulesButton } from '@/ui-kit/HeaderButtons'
import { PlayersCountPill } from '@/ui-kit/PlayersCountPill'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { SOFT_TOP } from '@/ui-kit/softEdges'
import { createStyles, useTheme } from '@/ui-kit/theme'
import type { OnceGuard } from '@/ui-kit/useOnce'
import { HowToPlayModal } from '../../help/HowToPlayModal'
import { GiftUnlock } from '../gift/GiftUnlock'
import { CombinedConfigList, type CombinedConfigListProps } from './CombinedConfigList'
import { rowGap } from './ConfigRow'
import { FriendsAtFoot } from './FriendsAtFoot'
import { ModeHeader } from './ModeHeader'
import { useMysteryTwist } from './useMysteryTwist'
import type { useSavedSettings } from './useSavedSettings'
import { useWarmPacks } from './useWarmPacks'

/** The last row can be scrolled clear of the main button. */
const SPACE_BELOW_ROWS = { phone: 140, tablet: 196 }

interface ConfigurationPageProps {
  isOnline?: boolean
  mode: GameMode
  playerCount: number
  saved: ReturnType<typeof useSavedSettings>
  /** Guards every way out of the screen. */
  once: OnceGuard
  drawing?: CombinedConfigListProps['drawing']
  action: Pick<ComponentProps<typeof BottomActionBar>, 'title' | 'disabled' | 'loading' | 'onPress'>
}

/** The mode, its settings and the button that starts the round. */
export function ConfigurationPage({
  isOnline = false,
  mode,
  playerCount,
  saved: { settings, change, persist },
  once,
  drawing,
  action,
}: ConfigurationPageProps) {
  const { t } = useTranslation()
  const theme = useTheme()
  const { isPhone } = theme
  const styles = useStyles()
  const isFocused = useIsFocused()
  const screen = useRef<View>(null)
  const twist = useMysteryTwist(isOnline)
  const [isGiftOpen, setIsGiftOpen] = useState(false)
  const [isHelpOpen, setIsHelpOpen] = useState(false)
  const [areaHeight, setAreaHeight] = useState(0)
  const [rowsHeight, setRowsHeight] = useState(0)
  useKeepAwake()
  useWarmPacks(mode === 'questions' ? 'questions' : 'words')

  const goBack = () =>
    once.run(() => {
      persist()
      router.back()
    })
  const openGift = () => {
    mixpanelService.logEvent('mystery_twist_gift_tapped', { mystery_variant: twist.variant })
    setIsGiftOpen(true)
  }
  const spaceBelowRows = SPACE_BELOW_ROWS[isPhone ? 'phone' : 'tablet']

  return (
    <AppScreen background="main" ref={screen}>
      <View style={styles.header}>
        <View style={styles.headerStart}>
          <BackButton aria-label={t('category_selection.title')} onPress={goBack} />
          {isOnline && <PlayersCountPill count={playerCount} />}
        </View>
        <RulesButton onPress={() => setIsHelpOpen(true)} />
      </View>
      <ModeHeader mode={mode} />
      <View
        style={styles.area}
        onLayout={({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height)}
      >
        <ScrollView
          {...PASSED_BY_TAB_KEY}
          showsVerticalScrollIndicator={false}
          style={SOFT_TOP}
          onContentSizeChange={(_width, height) => setRowsHeight(height - spaceBelowRows)}
          contentContainerStyle={[styles.list, { paddingBottom: spaceBelowRows - rowGap(theme) }]}
        >
          <CombinedConfigList
            imposterCount={settings.imposterCount}
            maxImposters={getMaxImposters(playerCount)}
            onImposterCountChange={(imposterCount) =>
              change({ imposterCount, hasCustomImposterCount: true })
            }
            gameDuration={settings.gameDuration}
            onGameDurationChange={(gameDuration) => change({ gameDuration })}
            hintsEnabled={settings.hintsEnabled}
            onHintsChange={(hintsEnabled) => change({ hintsEnabled })}
            showHints={hasWordOptions(mode)}
            mysteryTwist={
              hasWordOptions(mode) && twist.isUnlocked !== undefined
                ? {
                    enabled: settings.mysteryTwistEnabled,
                    onChange: (mysteryTwistEnabled) => change({ mysteryTwistEnabled }),
                    unlocked: twist.isUnlocked,
                    onOpenGiftModal: openGift,
                    variant: twist.variant,
                  }
                : undefined
            }
            drawing={drawing}
          />
        </ScrollView>
      </View>
      {(isGiftOpen || twist.isUnlocked === false) && (
        <GiftUnlock
          variant={twist.variant}
          visible={isGiftOpen && isFocused}
          backdropSourceRef={screen}
          onClose={() => setIsGiftOpen(false)}
          onUnlocked={() => {
            twist.markUnlocked()
            change({ mysteryTwistEnabled: true })
          }}
        />
      )}
      {isFocused && (
        <HowToPlayModal visible={isHelpOpen} mode={mode} onClose={() => setIsHelpOpen(false)} />
      )}
      <BottomActionBar
        variant="red"
        visible
        backdrop={<FriendsAtFoot freeHeight={rowsHeight ? areaHeight - rowsHeight : 0} />}
        {...action}
      />
    </AppScreen>
  )
}

const useStyles = createStyles(
  ({ isPhone, headerHorizontalPadding, headerTopPadding, horizontalPadding }) => ({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 30,
      paddingTop: headerTopPadding,
      paddingBottom: 6,
      paddingHorizontal: headerHorizontalPadding,
    },
    headerStart: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    area: { flex: 1 },
    list: { paddingTop: 14, paddingHorizontal: isPhone ? 0 : horizontalPadding },
  }),
)
