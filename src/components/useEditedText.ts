import {useEffect} from 'react'

import {mergeTexts} from '@/core/text/merge-texts'
import type {Place} from '@/state/old-drafts'
import {useOldDraft} from './useOldDraft'

interface Edit {
  from: string
  mine: string
}

/** A text that is stored already, as somebody changes it. What is half-made is kept like any other draft. */
export const useEditedText = (place: Place, stored = '') => {
  const [edit, setEdit, forget] = useOldDraft<Edit | undefined>(place, undefined)
  const text = edit ? mergeTexts({...edit, stored}) : stored
  const isChanged = text !== stored
  // What has been saved after all must not come back when others change the text again.
  useEffect(() => {
    if (edit && !isChanged) setEdit(undefined)
  })

  return {
    text,
    isChanged,
    change: (mine: string) => setEdit(mine === stored ? undefined : {from: stored, mine}),
    /** Before it is saved. A newer text than the one on the screen comes into the field first, beside this one. */
    requireSeen(newest: string) {
      if (newest !== stored && newest !== text)
        throw new Error('Somebody has changed the text meanwhile')
    },
    /** Once it is saved or given up. */
    forget,
  }
}
