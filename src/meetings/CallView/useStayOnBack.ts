import {useFocusEffect} from '@react-navigation/native'
import {useCallback} from 'react'
import {BackHandler} from 'react-native'

import {isAndroid} from '@/core/device/platform'

/** On Android a swipe from the edge is "back", too, and would end a running call by a slip. */
export const useStayOnBack = (isInCall: boolean) =>
  useFocusEffect(
    useCallback(() => {
      if (!isAndroid || !isInCall) return
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => true)
      return () => subscription.remove()
    }, [isInCall]),
  )
