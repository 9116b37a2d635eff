/*
 * Searches stock photos and keeps the result for display. The first search runs on mounting with
 * an empty query, later ones only on submit, not while typing.
 */
import {useCallback, useEffect, useRef, useState} from 'react'

import {getStockPhotos, type StockPhoto} from '@/backend/library/stock-photos'
import {ignoreError} from '@/core/async/do-nothing'

/**
 * Compared by identity: this very array means that no search has succeeded yet, while another
 * empty one means that nothing was found.
 */
const nothingYet: StockPhoto[] = []

/** The photos that were found last: a failed search leaves them, and an older answer doesn't replace them. */
export const useStockPhotoBrowser = () => {
  const [images, setImages] = useState(nothingYet)
  const [searchQuery, setSearchQuery] = useState('')
  const [hasFailed, setFailed] = useState(false)
  const search = useRef(0)

  const fetchImages = useCallback(async (query: string) => {
    // Numbers the searches. If the second answers before the first, the first finds 2 instead of
    // its own 1 and is ignored, even when it failed.
    search.current += 1
    const own = search.current
    const found = await getStockPhotos(query).catch(ignoreError)
    if (own !== search.current) return
    if (found) setImages(found)
    setFailed(!found)
  }, [])

  useEffect(() => {
    fetchImages('')
  }, [fetchImages])

  return {
    images,
    hasFailed: hasFailed && images.length === 0,
    hasNone: !hasFailed && images !== nothingYet && images.length === 0,
    searchQuery,
    handleSearchQueryChange: setSearchQuery,
    handleSearchQuerySubmit: () => fetchImages(searchQuery),
  }
}
