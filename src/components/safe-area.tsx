import {useContext, useEffect, useState} from 'react'
import {Keyboard, View} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'

import {isIOS} from '@/core/device/platform'

// iPhones tell it before the keyboard moves, Android afterwards.
const moment = isIOS ? 'Will' : 'Did'

export const useIsKeyboardOpen = () => {
  const [isOpen, setOpen] = useState(() => Keyboard.isVisible())
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(`keyboard${moment}Show`, () => setOpen(true)),
      Keyboard.addListener(`keyboard${moment}Hide`, () => setOpen(false)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  return isOpen
}

/** How much of the window's upper edge lies under the phone's status bar or its camera. */
export const useSafeAreaTop = () => useContext(SafeAreaInsetsContext)?.top ?? 0

interface FootProps {
  /** What is free there anyway. */
  room?: number
}

/** Ends what stands at the window's foot: keeps it clear of the phone's own bar, over which an open keyboard lies. */
export function SafeAreaFoot({room = 0}: FootProps) {
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  return <View style={{height: useIsKeyboardOpen() ? 0 : Math.max(0, bottom - room)}} />
}
