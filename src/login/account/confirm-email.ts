import {alertService} from '@/components/overlays/alert-service'
import type {Translate} from '@/core/translate'
import type {Dispatch} from '@/state/store/store-access'

/** Whoever forgets the PIN gets in by this address, so a slip of the finger would lock them out. */
export const confirmEmail = (
  email: string,
  onConfirm: () => void,
  translate: Translate,
  dispatch: Dispatch,
) =>
  alertService(
    {
      title: translate('SET_EMAIL_CONFIRMATION_SUBTITLE'),
      message: email,
      buttons: [
        {text: translate('GENERIC_EDIT'), style: 'cancel'},
        {text: translate('GENERIC_CONFIRM'), onPress: onConfirm},
      ],
      options: {cancelable: false},
    },
    dispatch,
  )
