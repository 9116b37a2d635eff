import {useDispatch} from 'react-redux'
import {useTranslate} from '@/core/translate'
import type {Dispatch} from '@/state/store/store-access'
import {alertService} from './overlays/alert-service'

export interface Question {
  title: string
  message?: string
  discardButtonText: string
  stayButtonText: string
}

export interface DiscardOptions {
  /** In place of the usual words. */
  question?: Question
  /** Forgets what a draft has kept. */
  onDiscard?: () => void
}

/** Gives a function that asks whether to discard what was typed, and only then leaves. */
export const useDiscardQuestion = ({question, onDiscard}: DiscardOptions = {}) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()

  return (leave: () => void) => {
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
}
