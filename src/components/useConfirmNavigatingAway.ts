import {useCallback, useRef, useState} from 'react'

import {isLedAway} from '@/navigation/lead-away'
import {useHeldRemoval} from '@/navigation/useHeldRemoval'
import {type DiscardOptions, useDiscardQuestion} from './useDiscardQuestion'

/**
 * Whoever leaves a `dirty` screen is first asked whether to discard what was typed there. Whoever is led away isn't: it waits
 * for the next opening.
 */
export const useConfirmNavigatingAway = (options?: DiscardOptions) => {
  const [dirty, setDirtyState] = useState(false)

  // A screen that has saved clears its flag and leaves at once, before it is drawn anew.
  const isDirty = useRef(false)
  const setDirty = useCallback((value: boolean) => {
    isDirty.current = value
    setDirtyState(value)
  }, [])

  useHeldRemoval(() => isDirty.current && !isLedAway(), useDiscardQuestion(options))
  return {dirty, setDirty}
}
