import {useEffect} from 'react'
import {StatusBar} from 'react-native'

import {isAndroid} from '@/core/device/platform'

/** Lets Android's status bar go with the screen, as long as that is shown. */
export const useStatusBarBackground = (backgroundColor: string) => {
  useEffect(() => {
    if (!isAndroid) return
    const entry = StatusBar.pushStackEntry({backgroundColor, hidden: false, animated: false})
    return () => StatusBar.popStackEntry(entry)
  }, [backgroundColor])
}
