import {useState} from 'react'

import {draftPlace, type Place} from '@/state/old-drafts'

/**
 * Like `useState`, for what people type: it is there again when the screen is opened anew, until it is sent (set to
 * nothing, or forgotten) or somebody logs out. Without a place nothing is kept.
 */
export const useOldDraft = <Draft>(place: Place | undefined, initial: Draft) => {
  const [kept] = useState(() => place && draftPlace<Draft>(place))
  const [draft, setDraft] = useState(() => kept?.read() || initial)
  const change = (next: Draft) => {
    setDraft(next)
    kept?.keep(next)
  }
  /** Ends it, but leaves it on the screen. */
  const forget = () => kept?.keep()
  return [draft, change, forget] as const
}
