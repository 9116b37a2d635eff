import {useEffect, useState} from 'react'

import {LOGIN_ENTER_PASSCODE} from '@/navigation/route-names'
import {selectIsPinDue} from '@/state/login-state'
import {currentState} from '@/state/store/store-access'
import type {CallViewProps} from './call-view-props'

/**
 * Professionals who open a call by its link type their PIN first, if it is due, and then come back here. As guests, hosts
 * would wait for themselves to let them in. Answers whether the screen is only passed through.
 */
export const usePinFirst = ({navigation, route}: CallViewProps) => {
  const [isDue] = useState(() => selectIsPinDue(currentState()))
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the call is opened
  useEffect(() => {
    if (isDue) navigation.replace(LOGIN_ENTER_PASSCODE, {call: route.params})
  }, [])
  return isDue
}
