import {useCallback, useRef, useState} from 'react'

import {useHeldRemoval} from '@/navigation/useHeldRemoval'
import {type DiscardOptions, useDiscardQuestion} from './useDiscardQuestion'

/** Whatever would take a `dirty` screen away first asks whether to discard what was typed there. */
export const useConfirmNavigatingAway = (options?: DiscardOptions) => {
  const [dirty, setDirtyState] = useState(false)

  // A screen that has saved clears its flag and leaves at once, before it is drawn anew.
  const isDirty = useRef(false)
  const setDirty = useCallback((value: boolean) => {
    isDirty.current = value
    setDirtyState(value)
  }, [])

  useHeldRemoval(() => isDirty.current, useDiscardQuestion(options))
  return {dirty, setDirty}
}
