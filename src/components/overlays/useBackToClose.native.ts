/** The phone's back button closes a layer by itself. */
export const useBackToClose = (_isOpen: boolean, _close: () => void) => {}
