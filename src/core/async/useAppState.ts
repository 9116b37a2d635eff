import {useSyncExternalStore} from 'react'
import {AppState} from 'react-native'

const listen = (onChange: () => void) => {
  const subscription = AppState.addEventListener('change', onChange)
  return () => subscription.remove()
}

/** "active" while the app is in the foreground. */
export const useAppState = () => useSyncExternalStore(listen, () => AppState.currentState)
