import type { TextKey } from '@/core/textKey'
import { confirmDialog } from '@/services/dialogs'

interface RestartQuestion {
  t: (key: TextKey) => string
  onConfirm: () => void | Promise<void>
  onCancel?: () => void
}

/** Asks before the layout turns round, which a phone does at its next start. */
export async function showAppRestartConfirmation({ t, onConfirm, onCancel }: RestartQuestion) {
  const isConfirmed = await confirmDialog({
    title: t('settings.restart_required'),
    message: t('settings.restart_for_rtl'),
    cancel: t('common.cancel'),
    confirm: t('common.got_it'),
    mustBeAnswered: true,
  })
  await (isConfirmed ? onConfirm() : onCancel?.())
}
