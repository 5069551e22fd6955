/** On phones the system gives the back key to what is open by itself. */
export function useOverlayBack(_onBack: () => void, _isOpen: boolean) {}
