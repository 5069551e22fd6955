import { Link, useLocalSearchParams } from 'expo-router'
import { type ComponentType, useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { fonts } from '@/core/palette'
import { syncI18nWithLanguageManager } from '@/services/language/i18n'
import { LanguageManager } from '@/services/language/LanguageManager'
import { AppScreen } from '../AppScreen'
import { Text } from '../Text'
import { createStyles } from '../theme'
import { ButtonsPage } from './ButtonsPage'
import { CardsPage } from './CardsPage'
import { ControlsPage } from './ControlsPage'
import { IconsPage } from './IconsPage'
import { LettersPage } from './LettersPage'
import {
  BackPage,
  BarPage,
  ClockPage,
  DialogPage,
  RolePage,
  SheetPage,
  WelcomePage,
} from './WholeScreens'

const SCROLLING: Readonly<Record<string, ComponentType>> = {
  buttons: ButtonsPage,
  controls: ControlsPage,
  cards: CardsPage,
  icons: IconsPage,
  letters: LettersPage,
}

const WHOLE_SCREENS: Readonly<Record<string, ComponentType>> = {
  bar: BarPage,
  clock: ClockPage,
  role: RolePage,
  welcome: WelcomePage,
  dialog: DialogPage,
  sheet: SheetPage,
  back: BackPage,
}

/** Every piece of the kit in its states, for those who build with it: /kit?page=buttons */
export function KitPage() {
  const styles = useStyles()
  const { page = '' } = useLocalSearchParams<{ page?: string }>()
  useEffect(() => {
    // Opened by its address, the page comes before the game's own start.
    LanguageManager.initialize().then(syncI18nWithLanguageManager)
  }, [])
  const WholeScreen = WHOLE_SCREENS[page]
  if (WholeScreen) return <WholeScreen />
  const Section = SCROLLING[page]
  return (
    <AppScreen background="main">
      <ScrollView contentContainerStyle={styles.page}>
        {Section ? (
          <Section />
        ) : (
          <View style={styles.links}>
            {Object.keys({ ...SCROLLING, ...WHOLE_SCREENS }).map((name) => (
              <Link key={name} href={{ pathname: '/kit', params: { page: name } }}>
                <Text style={styles.link}>{name}</Text>
              </Link>
            ))}
          </View>
        )}
      </ScrollView>
    </AppScreen>
  )
}

const useStyles = createStyles(({ colors, horizontalPadding, headerTopPadding }) => ({
  page: { paddingTop: headerTopPadding, paddingBottom: 60, paddingHorizontal: horizontalPadding },
  links: { gap: 16 },
  link: { color: colors.white, fontFamily: fonts.title, fontSize: 26 },
}))
