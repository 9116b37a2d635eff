/*
 * Holds a single link in the store; both actions replace it with their payload, so a new link
 * takes the place of one still waiting.
 */
import {createSelector} from 'reselect'

import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

const setLink = (_: string, link: string) => link

/** The link that waits for the sheet which offers to open or copy it. */
export const openExternalLinkReducer = createReducer('', {
  OPEN_EXTERNAL_LINK_ACTIONSHEET: setLink,
  RESET_EXTERNAL_LINK_ACTIONSHEET: setLink,
})

export const openExternalLink = (link: string) => ({
  type: 'OPEN_EXTERNAL_LINK_ACTIONSHEET',
  payload: link,
})
export const resetExternalLink = () => ({type: 'RESET_EXTERNAL_LINK_ACTIONSHEET', payload: ''})

/**
 * Memoised since it wraps the link in an object: the same link gives the same object.
 */
export const selectExternalLink = createSelector(
  (state: RootState) => state.openExternalLink,
  openExternalLink => ({openExternalLink}),
)
