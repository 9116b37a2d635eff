import {useSelector} from 'react-redux'

import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {createMeeting} from '@/backend/meetings/meetings'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION} from '@/core/settings/system-message-keys'
import {formatNameOrNumber} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {MEETING_CALL} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import {selectRepresentative} from '@/state/representative'
import {aboutPatient} from '@/state/system-message'

/** Makes an appointment that begins now, and opens its call. */
export function useInstantCall(contact: Contact, navigation: Navigation) {
  const translate = useTranslate()
  const tokenSubject = useSelector(selectUserUuid) ?? ''
  const organizationUuid = useSelector(selectOrganizationUuid) ?? ''
  const {firstName} = useSelector(selectRepresentative)
  const [isPreparing, runOnce] = useBusy()
  const attempt = useAttempt()

  const call = () =>
    attempt(aboutPatient(SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION, contact.id), async () => {
      const prefix = translate('SCHEDULED_MEETINGS_DEFAULT_MEETING_TITLE_PREFIX')
      const creating = createMeeting({
        tokenSubject,
        organizationUuid,
        timezoneOffset: new Date().getTimezoneOffset(),
        title: `${prefix} - ${firstName} & ${contact.firstName || formatNameOrNumber(contact, translate)}`,
        expectedDurationMinutes: 45,
        guests: [{individualUuid: contact.id}],
      })
      const {id: meetingId} = await withOrganizationInvariant(creating)
      // Whoever has gone back meanwhile calls nobody.
      if (!navigation.isFocused()) return
      navigation.navigate(MEETING_CALL, {meetingId, isInstantCall: true})
    })

  return {call: () => runOnce(call), isPreparing}
}
