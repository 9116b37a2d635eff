import {useEffect, useRef} from 'react'

import {trackArticleClosed, trackArticleOpened} from '@/backend/analytics/trackers'

/** Reports that a post is opened and closed, by its title as far as that is known by then. */
export const useReadingReport = (title?: string) => {
  const newest = useRef(title)
  newest.current = title
  useEffect(() => {
    const facts = () => (newest.current ? {ArticleTitle: newest.current} : {})
    trackArticleOpened(facts())
    return () => {
      trackArticleClosed(facts())
    }
  }, [])
}
