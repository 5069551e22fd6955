import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useAppSelector } from '@/core/store'
import { onlineResults } from './onlineResults'

export function useOnlineResults() {
  const { t } = useTranslation()
  const { players, round, phase } = useAppSelector((state) => state.room)
  return useMemo(() => {
    const { titleKey, subtitleKey, ...results } = onlineResults({ players, round, phase })
    return {
      ...results,
      gameResultTitle: titleKey && t(titleKey),
      gameResultSubtitle: subtitleKey && t(subtitleKey),
    }
  }, [players, round, phase, t])
}
