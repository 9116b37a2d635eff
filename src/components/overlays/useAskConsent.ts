import {useDispatch} from 'react-redux'

import {useTranslate} from '@/core/translate'
import {alertService} from './alert-service'

interface Question {
  title: string
  message: string
  confirmText: string
  isDestructive?: boolean
  onConfirm: () => void
  onCancel?: () => void
}

/** Asks before something sensitive is done: a file opened or shared, something exported or deleted. */
export const useAskConsent = () => {
  const dispatch = useDispatch()
  const translate = useTranslate()

  return ({title, message, confirmText, isDestructive, onConfirm, onCancel}: Question) =>
    alertService(
      {
        title,
        message,
        buttons: [
          {text: translate('GENERIC_CANCEL'), style: 'cancel', onPress: onCancel},
          {
            text: confirmText,
            style: isDestructive ? 'destructive' : undefined,
            onPress: onConfirm,
          },
        ],
        options: {cancelable: false},
      },
      dispatch,
    )
}
