import { useTranslation } from 'react-i18next'
import { View, type ViewProps } from 'react-native'

/** In a browser, a view that names its language gives everything inside it the direction. */
export function LanguageView(props: ViewProps) {
  const { i18n } = useTranslation()
  const language = { lang: i18n.language }
  return <View {...props} {...language} />
}
