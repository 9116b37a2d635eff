import {useState} from 'react'

import {keepDraft, readDraft} from '@/state/drafts'

/**
 * Like `useState`, for what people type: it is there again when the screen is opened anew, until it is sent (set to
 * nothing) or somebody logs out. `place` names what it is for, such as a conversation; without one nothing is kept.
 */
export const useDraft = <Draft>(place: string | undefined, initial: Draft) => {
  const [draft, setDraft] = useState(() => (place && readDraft<Draft>(place)) || initial)
  const change = (next: Draft) => {
    setDraft(next)
    if (place) keepDraft(place, next)
  }
  return [draft, change] as const
}
