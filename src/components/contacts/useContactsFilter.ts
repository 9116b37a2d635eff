import {useMemo, useState} from 'react'

/** What somebody types to find people, and its words. */
export const useContactsFilter = () => {
  const [query, setText] = useState('')
  const keywordsLowerCase = useMemo(() => query.toLowerCase().split(' ').filter(Boolean), [query])

  /** Blanks alone are no search. */
  const setQuery = (text = '') => setText(text.trim() ? text : '')

  return {query, setQuery, keywordsLowerCase}
}
