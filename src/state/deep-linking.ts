import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/** Nothing when the app was not opened by a link. */
type Link = string | null

type DeepLinking = {status: 'uninitialized'} | {status: 'ok'; latestDeepLinkUrl: Link}

export const deepLinkingReducer = createReducer({status: 'uninitialized'} as DeepLinking, {
  DEEP_LINK_TRIGGERED: (_, {url}: {url: Link}): DeepLinking => ({
    status: 'ok',
    latestDeepLinkUrl: url,
  }),
})

export const deepLinkTriggered = (url: Link) => ({type: 'DEEP_LINK_TRIGGERED', payload: {url}})

export const selectDeepLinkingState = (state: RootState) => state['deep-linking']
export const selectDeepLink = (state: RootState) => {
  const deepLinking = selectDeepLinkingState(state)
  return deepLinking.status === 'ok' ? deepLinking.latestDeepLinkUrl : null
}
