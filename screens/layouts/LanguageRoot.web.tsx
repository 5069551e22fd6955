import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { View, type ViewProps } from 'react-native'

/** In a browser, a view that names its language gives everything inside it the direction. */
export function LanguageRoot(props: ViewProps) {
  const { i18n } = useTranslation()
  const language = { lang: i18n.language }
  // English texts that stand in for missing ones keep a direction of their own: see index.html.
  const isTranslated = i18n.hasResourceBundle(i18n.language, 'translation')
  useEffect(() => {
    document.documentElement.toggleAttribute('data-translated', isTranslated)
  }, [isTranslated])
  return <View {...props} {...language} />
}
