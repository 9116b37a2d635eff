import {logger} from '@/core/logger'
import {quickLinksSuccess} from '@/state/quick-links'
import type {Dispatch} from '@/state/store/store-access'
import {getQuickLinks} from './content'

/** Never fails: the home tab does without. */
export const fetchQuickLinks = async (dispatch: Dispatch) => {
  const links = await getQuickLinks()
  if (Array.isArray(links)) {
    dispatch(quickLinksSuccess(links))
  } else {
    logger.info(
      `getQuickLinks call failed to fetch an array / an error was not caught with ${JSON.stringify(links)}`,
    )
  }
  return links
}
