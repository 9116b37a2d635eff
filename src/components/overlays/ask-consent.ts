import type {Dispatch} from '@/state/store/store-access'
import {alertService} from './alert-service'

export interface Question {
  title: string
  message: string
  cancelText: string
  confirmText: string
  isDestructive?: boolean
  onConfirm: () => void
  onCancel?: () => void
}

/** Asks before something sensitive is done: a file opened or shared, something exported or deleted. */
export const askConsent = (
  {title, message, cancelText, confirmText, isDestructive, onConfirm, onCancel}: Question,
  dispatch: Dispatch,
) =>
  alertService(
    {
      title,
      message,
      buttons: [
        {text: cancelText, style: 'cancel', onPress: onCancel},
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
