/*
 * Asks the content service for the quick links and hands them to the store through `load`.
 */
import {load} from '@/backend/guards/load'
import {quickLinksSuccess} from '@/state/quick-links'
import type {Dispatch} from '@/state/store/store-access'
import {getQuickLinks} from './content'

/** Never fails: the home tab does without. */
export const fetchQuickLinks = (dispatch: Dispatch) =>
  load(dispatch, {
    what: 'quick links',
    ask: getQuickLinks,
    // An answer that is no array gives no action.
    store: links => (Array.isArray(links) ? quickLinksSuccess(links) : undefined),
  })
