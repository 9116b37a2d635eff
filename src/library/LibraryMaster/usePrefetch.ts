import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {preFetchArticle} from '@/backend/library/article'
import type {Dispatch} from '@/state/store/store-access'

/** Each post once, however often it is seen. */
const prefetched = new Set<string>()
let newestChain = 0

const fetchOneByOne = async (dispatch: Dispatch, articleIds: string[], chain: number) => {
  for (const id of articleIds) {
    if (chain !== newestChain) return
    if (prefetched.has(id)) continue
    prefetched.add(id)
    try {
      await preFetchArticle(dispatch, id)
    } catch {
      // It has been logged. A later look at the post tries again.
      prefetched.delete(id)
      return
    }
  }
}

/** Loads the posts that somebody looks at in the list, so that they open at once. */
export const usePrefetch = () => {
  const dispatch = useDispatch<Dispatch>()
  return useCallback(
    (articleIds: string[]) => {
      newestChain += 1
      fetchOneByOne(dispatch, articleIds, newestChain)
    },
    [dispatch],
  )
}
