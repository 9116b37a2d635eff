/** Phones' video library tells it with the state of the connection. */
export const useIsOffline = () => false
