import { useTranslation } from 'react-i18next'
import {
  DocumentIcon,
  EnvelopeIcon,
  GlobeIcon,
  ShieldIcon,
  SwitchSelector,
  VibrationIcon,
} from '@/ui-kit'
import { CrossPromoRow } from '../prompts/crossPromo/CrossPromoRow'
import { SettingsHeader } from './SettingsHeader'
import { SettingsList } from './SettingsList'
import { SettingsRow } from './SettingsRow'
import { UserIdRow } from './UserIdRow'

interface SettingsViewProps {
  languageName: string
  onNavigateToLanguage: () => void
  onContactUs: () => void
  onNavigateToPrivacy: () => void
  onTermsOfUse: () => void
  isVibrationEnabled: boolean
  onToggleVibration: () => void
  onClose: () => void
}

/** The main page. */
export function SettingsView({
  languageName,
  onNavigateToLanguage,
  onContactUs,
  onNavigateToPrivacy,
  onTermsOfUse,
  isVibrationEnabled,
  onToggleVibration,
  onClose,
}: SettingsViewProps) {
  const { t } = useTranslation()
  return (
    <>
      <SettingsHeader title={t('settings.title')} onClose={onClose} />
      <SettingsList>
        <SettingsRow
          icon={<GlobeIcon size={23} />}
          label={t('settings.language')}
          value={languageName}
          onPress={onNavigateToLanguage}
        />
        <SettingsRow
          icon={<EnvelopeIcon size={25} />}
          label={t('settings.contact_us')}
          onPress={onContactUs}
        />
        <SettingsRow
          icon={<ShieldIcon size={25} />}
          label={t('settings.privacy_policy')}
          onPress={onNavigateToPrivacy}
        />
        <SettingsRow
          icon={<DocumentIcon size={26} />}
          label={t('settings.terms')}
          onPress={onTermsOfUse}
        />
        <SettingsRow
          icon={<VibrationIcon size={28} />}
          label={t('settings.vibration')}
          // The switch is the control; the row around it only makes it easier to hit.
          accessible={false}
          tabIndex={-1}
          role="none"
          accessory={
            <SwitchSelector
              compact
              label={t('settings.vibration')}
              enabled={isVibrationEnabled}
              onToggle={onToggleVibration}
            />
          }
          onPress={onToggleVibration}
        />
        <UserIdRow />
        <CrossPromoRow />
      </SettingsList>
    </>
  )
}
