import {useEffect, useState} from 'react'
import {AppState} from 'react-native'

import {isAndroid} from '@/core/device/platform'

const RESET_TIME = 2_000

/** Android takes the camera away from an app in the background, and only a new session gives it back. */
export const useForegroundReset = () => {
  const [isResetting, setResetting] = useState(false)
  useEffect(() => {
    if (!isAndroid) return
    let timer: ReturnType<typeof setTimeout> | undefined
    // A link opens the call a moment before the app is in front: it hasn't lost anything then.
    let hasBeenAway = false
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'background') hasBeenAway = true
      if (state !== 'active' || timer || !hasBeenAway) return
      setResetting(true)
      timer = setTimeout(() => {
        timer = undefined
        setResetting(false)
      }, RESET_TIME)
    })
    return () => {
      subscription.remove()
      clearTimeout(timer)
    }
  }, [])
  return isResetting
}
