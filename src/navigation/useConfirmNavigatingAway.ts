import {useCallback, useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {alertService} from '@/components/overlays/alert-service'
import type {Dispatch} from '@/state/store/store-access'
import {useHeldRemoval} from './useHeldRemoval'

interface Question {
  title: string
  message?: string
  discardButtonText: string
  stayButtonText: string
  /** Forgets what a draft has kept. */
  onDiscard?: () => void
}

/** Whatever would take a `dirty` screen away first asks whether to discard what was typed there. */
export const useConfirmNavigatingAway = (question: Question) => {
  const dispatch = useDispatch<Dispatch>()
  const [dirty, setDirtyState] = useState(false)

  // A screen that has saved clears its flag and leaves at once, before it is drawn anew.
  const isDirty = useRef(false)
  const setDirty = useCallback((value: boolean) => {
    isDirty.current = value
    setDirtyState(value)
  }, [])

  const ask = (leave: () => void) => {
    const {title, message, discardButtonText, stayButtonText, onDiscard} = question
    const discard = () => {
      onDiscard?.()
      leave()
    }
    alertService(
      {
        title,
        message,
        buttons: [
          {text: discardButtonText, style: 'destructive', onPress: discard},
          {text: stayButtonText},
        ],
        options: {cancelable: false},
      },
      dispatch,
    )
  }
  useHeldRemoval(() => isDirty.current, ask)
  return {dirty, setDirty}
}
