import {useEffect, useState} from 'react'

import {openDraft, type Place} from '@/state/drafts'

/**
 * Like `useState`, for a conversation's own field: the text stays there, whoever goes and comes, until it is sent. Forms
 * use `useForm`. Without a place nothing is kept.
 */
export const useDraft = <Words>(place: Place | undefined, initial: Words) => {
  const [draft] = useState(() => place && openDraft<Words>(place))
  const [words, setWords] = useState(draft?.words ?? initial)
  useEffect(() => {
    draft?.hold()
    return draft?.release
  }, [draft])

  const change = (next: Words) => {
    setWords(next)
    if (next) draft?.keep(next)
    else draft?.end()
  }
  return [words, change] as const
}
