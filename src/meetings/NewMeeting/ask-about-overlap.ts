/*
 * Turns a dialog with two buttons into a promise that a caller can await: true for going on, false
 * for cancelling.
 */
import {alertService} from '@/components/overlays/alert-service'
import {DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK, formatDate} from '@/core/text/dates'
import type {Translate} from '@/core/translate'
import type {Dispatch} from '@/state/store/store-access'

/** Whether to plan an appointment beside the one that the professional has at that time already. */
export const askAboutOverlap = (dispatch: Dispatch, translate: Translate, existing: Date) =>
  new Promise<boolean>(resolve => {
    const timeDate = formatDate(existing, DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK)
    const proceed = translate('SCHEDULED_MEETINGS_CONFLICT_PROCEED')
    // Nothing but the two buttons resolves the promise. The dialog is therefore marked as not
    // cancelable: closed in another way, it would leave the caller waiting for good.
    alertService(
      {
        title: translate('SCHEDULED_MEETINGS_CONFLICT_TITLE'),
        message: translate('SCHEDULED_MEETINGS_CONFLICT_TEXT', {timeDate}),
        buttons: [
          {text: translate('GENERIC_CANCEL'), style: 'cancel', onPress: () => resolve(false)},
          {text: proceed, onPress: () => resolve(true)},
        ],
        options: {cancelable: false},
      },
      dispatch,
    )
  })
