/*
 * Keeps the quick links as one list that each success replaces whole; it is empty before the
 * first, and no loading or failure is recorded.
 */
import type {QuickLink} from './records/content'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export const quickLinksReducer = createReducer(
  {quickLinks: [] as QuickLink[]},
  {QUICK_LINKS_SUCCESS: (_, quickLinks: QuickLink[]) => ({quickLinks})},
)

export const quickLinksSuccess = (quickLinks: QuickLink[]) => ({
  type: 'QUICK_LINKS_SUCCESS',
  payload: quickLinks,
})

export const selectQuickLinks = (state: RootState) => state.quickLinks.quickLinks
