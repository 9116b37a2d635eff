import type {NavigationAction, NavigationState, Router} from '@react-navigation/native'

/** Navigating to a screen that is open already goes back to it, instead of opening a second one. */
export const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const returning =
      action.type === 'NAVIGATE' ? {...action, payload: {...action.payload, pop: true}} : action
    const next = original.getStateForAction(state, returning, options)
    if (!next || next.stale === false) return next
    // As the same navigator, so that the browser's history ends with the screens that a reset takes away.
    return {...original.getRehydratedState(next, options), key: state.key}
  },
})
