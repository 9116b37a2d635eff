import {useCallback, useRef, useState} from 'react'
import {useDispatch} from 'react-redux'
import {useTranslate} from '@/core/translate'
import {useHeldRemoval} from '@/navigation/useHeldRemoval'
import type {Dispatch} from '@/state/store/store-access'
import {alertService} from './overlays/alert-service'

export interface Question {
  title: string
  message?: string
  discardButtonText: string
  stayButtonText: string
}

interface Options {
  /** In place of the usual words. */
  question?: Question
  /** Forgets what a draft has kept. */
  onDiscard?: () => void
}

/** Whatever would take a `dirty` screen away first asks whether to discard what was typed there. */
export const useConfirmNavigatingAway = ({question, onDiscard}: Options = {}) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const [dirty, setDirtyState] = useState(false)

  // A screen that has saved clears its flag and leaves at once, before it is drawn anew.
  const isDirty = useRef(false)
  const setDirty = useCallback((value: boolean) => {
    isDirty.current = value
    setDirtyState(value)
  }, [])

  const ask = (leave: () => void) => {
    const {title, message, discardButtonText, stayButtonText} = question ?? {
      title: translate('AGENDA_TASK_EDIT_DISCARD_CONFIRMATION_TITLE'),
      message: translate('AGENDA_TASK_EDIT_DISCARD_CONFIRMATION_BODY'),
      discardButtonText: translate('GENERIC_DISCARD'),
      stayButtonText: translate('GENERIC_CONTINUE_EDIT'),
    }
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
