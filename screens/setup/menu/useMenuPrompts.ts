import { useEffect } from 'react'
import { GameStorage, RateUsStorage, TutorialStorage } from '@/core/deviceStorage'
import { runMainMenuPrompts } from '../../prompts/rating/prompts'

const PROMPT_DELAY_MS = 250

type MenuPrompt = 'tutorial' | 'rateUs'

/** What a newly opened menu offers by itself: the first time the rules, after the first game a rating. */
export function useMenuPrompts(open: (prompt: MenuPrompt) => void) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a menu offers something once, when it opens.
  useEffect(() => {
    let isOpen = true
    let timer: ReturnType<typeof setTimeout> | undefined
    choosePrompt().then((prompt) => {
      if (isOpen && prompt) timer = setTimeout(() => open(prompt), PROMPT_DELAY_MS)
    })
    return () => {
      isOpen = false
      clearTimeout(timer)
    }
  }, [])
}

async function choosePrompt(): Promise<MenuPrompt | null> {
  if (!(await TutorialStorage.hasShownTutorial())) return 'tutorial'
  const [hasShownRateUs, gameCount] = await Promise.all([
    RateUsStorage.hasShownRateUs(),
    GameStorage.getGameCount(),
  ])
  await runMainMenuPrompts(gameCount)
  return gameCount >= 1 && !hasShownRateUs ? 'rateUs' : null
}
