/*
 * Gives the screen a function that starts a call and a flag that is up while one is being
 * prepared. A press goes through runOnce, then through attempt with the key of the notice for a
 * missing connection, and inside that the meeting is created and its screen opened. The wish lives
 * in a ref, so it outlasts renders and failed attempts without causing a render itself.
 */
import {useRef} from 'react'
import {useSelector} from 'react-redux'

import type {Wish} from '@/backend/guards/create-once'
import {callPatient} from '@/backend/meetings/create-meeting'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION} from '@/core/settings/system-message-keys'
import {formatNameOrNumber} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {MEETING_CALL} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import type {Contact} from '@/state/records/contact'
import {selectRepresentative} from '@/state/representative'

/** Makes an appointment that begins now, and opens its call. */
export function useInstantCall(contact: Contact, navigation: Navigation) {
  const translate = useTranslate()
  const {firstName} = useSelector(selectRepresentative)
  // Wraps the whole attempt, so the flag covers the request and what follows it.
  const [isPreparing, runOnce] = useBusy()
  const attempt = useAttempt({individualId: contact.id})
  const isHere = useIsHere()
  /** One call, however often somebody has to press. */
  const wish = useRef<Wish>({})

  const call = () =>
    attempt(SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION, async () => {
      const prefix = translate('SCHEDULED_MEETINGS_DEFAULT_MEETING_TITLE_PREFIX')
      const name = contact.firstName || formatNameOrNumber(contact, translate)
      // Both sides are named by first name: Ann calling Elsa gives a title that ends in "Ann &
      // Elsa". A patient without a first name is named by formatNameOrNumber.
      const title = `${prefix} - ${firstName} & ${name}`
      // After a failure the next press passes the same wish object again, which marks it as the
      // same call.
      const {id: meetingId} = await callPatient(contact.id, title, wish.current)
      // Reached when the meeting has been made, not when callPatient throws. Without a new wish, a
      // later call would pass for a repetition of this one.
      wish.current = {}
      // Whoever has gone back meanwhile calls nobody.
      if (isHere()) navigation.navigate(MEETING_CALL, {meetingId, isInstantCall: true})
    })

  return {call: () => runOnce(call), isPreparing}
}
