import {useDrawerStatus} from '@react-navigation/drawer'
import type {NavigationAction, NavigationState, Router} from '@react-navigation/native'
import {useRef} from 'react'

/** While the side menu is open, the browser's "back" closes it: the tabs beneath don't take that step. */
export const useBackForMenu = () => {
  const isMenuOpen = useRef(false)
  isMenuOpen.current = useDrawerStatus() === 'open'

  return <State extends NavigationState, Action extends NavigationAction>(
    tabs: Router<State, Action>,
  ): Partial<Router<State, Action>> => ({
    getStateForAction: (state, action, options) =>
      action.type === 'GO_BACK' && isMenuOpen.current
        ? null
        : tabs.getStateForAction(state, action, options),
  })
}
