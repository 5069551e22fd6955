/*
 * Picks one of two menus by a route parameter and gives both the same CombinedMenu to draw. The
 * local menu reads the mode from the store and dispatches changes back to it, while the online one
 * holds the choice in its own state and passes it on when the host continues. In both, setting a
 * tutorial source opens the tutorial and clearing it closes it.
 */
import { useIsFocused, useLocalSearchParams } from 'expo-router'
import { type ComponentProps, useState } from 'react'
import { GAME_MODES, isOnlineGameMode, ONLINE_GAME_MODES, type OnlineGameMode } from '@/core/modes'
import { updateGameSettings, useAppDispatch, useAppSelector } from '@/core/store'
import { activePlayers } from '@/room-engine/rules/players'
import { TutorialModal } from '../../help/tutorial/TutorialModal'
import { useReturnToLobbyBelowMinimum } from '../../online/actions/useReturnToLobbyBelowMinimum'
import { continueOnlineGameSetup } from '../../online/flow/onlineNavigation'
import { RateUsModal } from '../../prompts/rating/RateUsModal'
import { CombinedMenu } from './CombinedMenu'
import { useCategorySelection } from './useCategorySelection'
import { useMenuPrompts } from './useMenuPrompts'

type TutorialSource = ComponentProps<typeof TutorialModal>['source']

/** The menu of modes and categories: of a local game, or of the host of an online room. */
export function CategorySelectionScreen() {
  const { online } = useLocalSearchParams<{ online?: string }>()
  // Route parameters arrive as text, so the comparison is with 'true'; a missing parameter leads
  // to the local menu.
  return online === 'true' ? <OnlineMenu /> : <LocalMenu />
}

function LocalMenu() {
  const dispatch = useAppDispatch()
  const mode = useAppSelector((state) => state.game.gameSettings.gameMode)
  const { handleContinue } = useCategorySelection()
  const [tutorial, setTutorial] = useState<TutorialSource>()
  const [isRateUsShown, setIsRateUsShown] = useState(false)
  const isFocused = useIsFocused()
  // Any prompt other than 'tutorial' brings up the rating request.
  useMenuPrompts((prompt) =>
    prompt === 'tutorial' ? setTutorial('first_time') : setIsRateUsShown(true),
  )
  return (
    <>
      <CombinedMenu
        modes={GAME_MODES}
        selectedMode={mode}
        onSelectMode={(gameMode) => dispatch(updateGameSettings({ gameMode }))}
        onContinue={handleContinue}
        onInfoPress={() => setTutorial('categories_info_icon')}
      />
      <Tutorial source={tutorial} onClose={() => setTutorial(undefined)} />
      {isRateUsShown && isFocused && (
        <RateUsModal visible source="post_game" onClose={() => setIsRateUsShown(false)} />
      )}
    </>
  )
}

function OnlineMenu() {
  useReturnToLobbyBelowMinimum(true)
  const roomMode = useAppSelector((state) => state.room.meta?.settings.gameMode)
  // Selecting the length rather than the list means that a change inside a player redraws nothing
  // here while the count stays the same.
  const playersCount = useAppSelector((state) => activePlayers(state.room.players).length)
  // The room's mode counts for the first render only: later changes to the room do not overwrite
  // what the host has tapped. Without room data the choice starts at 'classic'.
  const [mode, setMode] = useState<OnlineGameMode>(roomMode ?? 'classic')
  const [tutorial, setTutorial] = useState<TutorialSource>()
  return (
    <>
      <CombinedMenu
        playersCount={playersCount}
        modes={ONLINE_GAME_MODES}
        selectedMode={mode}
        onSelectMode={(chosen) => isOnlineGameMode(chosen) && setMode(chosen)}
        onContinue={() => continueOnlineGameSetup('start', mode)}
        onInfoPress={() => setTutorial('categories_info_icon')}
      />
      <Tutorial source={tutorial} onClose={() => setTutorial(undefined)} />
    </>
  )
}

function Tutorial({ source, onClose }: { source?: TutorialSource; onClose: () => void }) {
  const isFocused = useIsFocused()
  // Losing focus hides the tutorial but leaves the source with the parent, so it shows again when
  // the screen regains focus.
  if (!source || !isFocused) return null
  const opensByItself = source === 'first_time'
  return <TutorialModal visible source={source} opensByItself={opensByItself} onClose={onClose} />
}
