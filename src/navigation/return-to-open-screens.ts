import type {NavigationAction, NavigationState, Router} from '@react-navigation/native'

/**
 * Navigating to a screen that is open already goes back to it, instead of opening a second one. A screen that goes back or is
 * replaced takes away only itself: if it does so late, a call may lie above it.
 */
export const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const returning =
      action.type === 'NAVIGATE' ? {...action, payload: {...action.payload, pop: true}} : action
    const own = state.routes.find(({key}) => key === action.source)
    if (action.type === 'GO_BACK' && own && own !== state.routes.at(-1)) {
      const routes = state.routes.filter(route => route !== own)
      return {...state, routes, index: routes.length - 1}
    }
    const next = original.getStateForAction(
      state,
      own ? {...returning, target: state.key} : returning,
      options,
    )
    if (!next || next.stale === false) return next
    // As the same navigator, so that the browser's history ends with the screens that a reset takes away.
    return {...original.getRehydratedState(next, options), key: state.key}
  },
})
