import {createReducer} from './create-reducer'
import type {QuickLink} from './records/content'
import type {RootState} from './root-reducer'

export const quickLinksReducer = createReducer(
  {quickLinks: [] as QuickLink[]},
  {QUICK_LINKS_SUCCESS: (_, quickLinks: QuickLink[]) => ({quickLinks})},
)

export const quickLinksSuccess = (quickLinks: QuickLink[]) => ({
  type: 'QUICK_LINKS_SUCCESS',
  payload: quickLinks,
})

export const selectQuickLinks = (state: RootState) => state.quickLinks.quickLinks
