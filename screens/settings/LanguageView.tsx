import { useTranslation } from 'react-i18next'
import type { SupportedLanguage } from '@/core/languages'
import { CheckmarkIcon } from '@/ui-kit'
import { SettingsHeader } from './SettingsHeader'
import { SettingsList } from './SettingsList'
import { SettingsRow } from './SettingsRow'

interface LanguageViewProps {
  languages: readonly SupportedLanguage[]
  selectedLanguage: string
  onLanguageSelect: (code: SupportedLanguage['code']) => void
  onBack: () => void
}

export function LanguageView({
  languages,
  selectedLanguage,
  onLanguageSelect,
  onBack,
}: LanguageViewProps) {
  const { t } = useTranslation()
  return (
    <>
      <SettingsHeader title={t('settings.language')} onBack={onBack} />
      <SettingsList>
        {languages.map(({ code, nativeName }) => {
          const isSelected = code === selectedLanguage
          return (
            <SettingsRow
              key={code}
              role="radio"
              aria-checked={isSelected}
              label={nativeName}
              selected={isSelected}
              accessory={isSelected ? <CheckmarkIcon size={16} /> : null}
              onPress={() => onLanguageSelect(code)}
            />
          )
        })}
      </SettingsList>
    </>
  )
}
