/** The system hands a phone's back key to what is open by itself. */
export function useOverlayBack(_onBack: () => void, _isOpen: boolean) {}
