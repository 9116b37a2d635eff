/*
 * Holds the state behind editing or deleting a waiting message. The message is looked up once and
 * turned into words, which useForm keeps and hands to save. If somebody else has changed it
 * meanwhile, save merges both versions into the form and throws, so that the user sees the result
 * and submits again. A successful update or deletion leaves the screen and then shows a system
 * message.
 */
import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {deleteScheduledMessage, updateScheduledMessage} from '@/backend/care/scheduled-messages'
import {ChangedMeanwhile, type Wish} from '@/backend/guards/create-once'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useForm} from '@/components/useForm'
import * as keys from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectScheduledMessages} from '@/state/scheduled-messages'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, showSystemMessage} from '@/state/system-message'
import {bringTogether, changeOf, newWords, type ScheduledChange, toRecord} from './scheduled-words'
import {useSender} from './useSender'

export type Props = ScreenProps<typeof REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS>

export const useScheduleMessageDetails = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const {messageList} = useSelector(selectScheduledMessages)
  // Kept from the first render, so a later refresh of the list doesn't change the message under
  // the form. The list must therefore be in the store before this screen opens.
  const [stored] = useState(
    messageList.find(({scheduleId}) => scheduleId === route.params?.scheduleId),
  )
  const sender = useSender()
  // The patient of the message itself goes before the contact that is open now.
  const {individualId = sender.individualId, scheduleId = ''} = stored ?? {}
  const [initial] = useState<ScheduledChange>(stored ? changeOf(stored) : newWords)

  const save = async (words: ScheduledChange, wish: Wish) => {
    // Taken from the words and not from stored: words kept over a lock belong to the version they
    // were begun on, while stored may already be a newer one.
    const {opened} = words
    if (!opened) return
    // The patient's id follows the sender's fields, so it replaces the one in there.
    const message = {...sender, individualId, scheduleId, ...toRecord(words)}
    const newer = await updateScheduledMessage(dispatch, {opened, message}, wish)
    if (!newer) return
    // Opened at 08:00, left at 08:00 here and moved to 20:00 by a colleague, the time becomes
    // 20:00, while a text changed here alone stays. The merged words carry the newer version as
    // opened, so the next submit is compared with that.
    form.write(bringTogether(changeOf(opened), words, changeOf(newer)))
    // Without this the send would count as done, and the screen would close with a success message
    // though nothing was saved.
    throw new ChangedMeanwhile()
  }

  // Gives back a function, so nothing happens until the form calls it; by then leave, declared
  // below, exists.
  const leaveWith = (success: string) => () => {
    leave()
    dispatch(showSystemMessage(aboutPatient(success, individualId)))
  }
  const leave = () => safelyGoBack(navigation)

  const form = useForm({
    what: 'scheduled message',
    individualId,
    about: scheduleId,
    initial,
    question: 'usual',
    failureKey: keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_ERROR,
    send: save,
    onDone: leaveWith(keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_SUCCESS),
  })

  const onDelete = () =>
    askConsent({
      title: translate('SCHEDULED_MESSAGE_DELETE_PROMPT_TITLE'),
      message: translate('SCHEDULED_MESSAGE_DELETE_PROMPT_CONSENT_MESSAGE_ALERT'),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      // The deletion runs through the form too, but with its own success and failure messages in
      // place of those for an update.
      onConfirm: () =>
        form.run(
          () => deleteScheduledMessage(dispatch, scheduleId),
          leaveWith(keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS),
          keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR,
        ),
    })

  return {stored, form, leave, onDelete}
}
