/*
 * Offers two separate steps for planning a time: a question to the server about a meeting already
 * there, and a dialog about the one found. The hook reads both ids from the login state and binds
 * dispatch and translate, so callers supply just the times. It does not link the steps: the caller
 * awaits the first and passes the date it got to the second.
 */
import {useDispatch, useSelector} from 'react-redux'

import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {checkMeetingAvailability} from '@/backend/meetings/meetings'
import {alertService} from '@/components/overlays/alert-service'
import {assertNonNull} from '@/core/assert'
import {DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK, formatDate} from '@/core/text/dates'
import {useTranslate} from '@/core/translate'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'

/** Asks the server whether the professional is free then, and the professional whether to go on if not. */
export const useAvailability = () => {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const userId = useSelector(selectUserUuid)
  const organizationId = useSelector(selectOrganizationUuid)

  // Nothing is caught here, so a failed check rejects, and the caller has to tell that from a free
  // time.
  const findExistingMeeting = async (startDateTime: Date, expectedDurationMinutes: number) => {
    const {existingMeetingDateTime} = await withOrganizationInvariant(
      checkMeetingAvailability({
        tokenSubject: assertNonNull(userId),
        organizationUuid: assertNonNull(organizationId),
        startDateTime,
        expectedDurationMinutes,
      }),
    )
    return existingMeetingDateTime
  }

  // Resolves to true for going on and to false for cancelling. Only the buttons resolve it, hence
  // cancelable is false.
  const showSchedulingConflictDialog = (existing: Date) =>
    new Promise<boolean>(resolve => {
      const timeDate = formatDate(existing, DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK)
      const proceed = translate('SCHEDULED_MEETINGS_CONFLICT_PROCEED')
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

  return {findExistingMeeting, showSchedulingConflictDialog}
}
