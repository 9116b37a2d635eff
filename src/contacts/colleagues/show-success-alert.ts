import {alertService} from '@/components/overlays/alert-service'
import {isIOS} from '@/core/device/platform'
import type {Dispatch} from '@/state/store/store-access'

interface SuccessAlert {
  title: string
  message: string
  /** The button's. */
  text: string
  /** Leaves the screen whose work is done. */
  close: () => void
}

/** Tells that something has worked. An iPhone would take the alert away with the screen, so there it comes first. */
export const showSuccessAlert = (dispatch: Dispatch, {title, message, text, close}: SuccessAlert) =>
  new Promise<void>(resolve => {
    const end = () => {
      close()
      resolve()
    }
    if (!isIOS) end()
    const onClosed = isIOS ? end : undefined
    alertService(
      {
        title,
        message,
        buttons: [{text, style: 'cancel', onPress: onClosed}],
        options: {cancelable: true, onDismiss: onClosed},
      },
      dispatch,
    )
  })
