import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useLayoutEffect} from 'react'
import {BackHandler} from 'react-native'

import {timeout} from '@/core/async/timeout'
import {isWeb} from '@/core/device/platform'
import {LOGIN} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'

/** The phone's back button, while the screen is in front. */
const useHardwareBackHandler = (handler: () => void) =>
  useFocusEffect(
    useCallback(() => {
      if (isWeb) return
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        handler()
        return true
      })
      return () => subscription.remove()
    }, [handler]),
  )

/**
 * The navigator can't follow another move before it has put the address back. After a reload it doesn't know how, and
 * there is nothing to wait for.
 */
const untilAddressIsBack = async () => {
  const isBack = new Promise(resolve => window.addEventListener('popstate', resolve, {once: true}))
  await Promise.race([isBack, timeout(300)])
  await timeout()
}

/** The browser's back button. Left to itself, it would open the page before, which may be a code already used. */
const useBrowserBackHandler = (route: string, navigation: Navigation, handler: () => void) =>
  // Before the screen shows: a press in its first moment would go the browser's way.
  useLayoutEffect(() => {
    // From the start screen it leaves the page.
    if (!isWeb || route === LOGIN) return
    return navigation.addListener('beforeRemove', event => {
      const {type, source} = event.data.action
      // What a screen does itself names that screen as its source.
      if (source || (type !== 'GO_BACK' && type !== 'RESET')) return
      event.preventDefault()
      untilAddressIsBack().then(handler)
    })
  }, [route, navigation, handler])

/** The phone's and the browser's back button lead where the screen's own does. */
export const useBackButtons = (route: string, navigation: Navigation, goBack: () => void) => {
  useHardwareBackHandler(goBack)
  useBrowserBackHandler(route, navigation, goBack)
}
