import {useMemo} from 'react'
import {useDispatch} from 'react-redux'

import type {Navigation} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {createLoginNavigate, type LoginNavigate} from './login-steps'
import {useBackButtons} from './useBackButtons'

/**
 * Moves through the login from one of its screens. The screen's header, the phone's back button and the browser's all
 * run `goBack`. A step that is also opened from elsewhere gives its own way back as `leave`.
 */
export const useLoginNavigate = (
  route: string,
  navigation: Navigation,
  leave?: () => void,
): LoginNavigate => {
  const dispatch = useDispatch<Dispatch>()
  const loginNavigate = useMemo(() => {
    const steps = createLoginNavigate(route, {dispatch, navigation})
    return {
      ...steps,
      goBack: leave ?? steps.goBack,
      async advance() {
        // Whoever has gone back while the server took its time stays there.
        if (navigation.isFocused()) await steps.advance()
      },
    }
  }, [route, dispatch, navigation, leave])
  useBackButtons(route, navigation, loginNavigate.goBack)
  return loginNavigate
}
