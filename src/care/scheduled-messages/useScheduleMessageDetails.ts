import {useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {
  deleteScheduledMessage,
  findNewerVersion,
  updateScheduledMessage,
} from '@/backend/care/scheduled-messages'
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
import {bringTogether, newWords, type ScheduledWords, toRecord, wordsOf} from './scheduled-words'
import {useSender} from './useSender'

export type Props = ScreenProps<typeof REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS>

export const useScheduleMessageDetails = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const {messageList} = useSelector(selectScheduledMessages)
  const [stored, setStored] = useState(
    messageList.find(({scheduleId}) => scheduleId === route.params?.scheduleId),
  )
  const sender = useSender()
  const {individualId = sender.individualId, scheduleId = ''} = stored ?? {}
  const [empty] = useState(newWords)
  const tries = useRef<Parameters<typeof findNewerVersion>[1]>([])

  const save = async (words: ScheduledWords) => {
    if (!stored) return
    const changed = {...sender, individualId, scheduleId, ...toRecord(words)}
    const newer = await findNewerVersion(stored, [...tries.current, changed])
    if (newer) {
      setStored(newer)
      form.write(bringTogether(wordsOf(stored), words, wordsOf(newer)))
      throw new Error('A colleague’s changes have come into the fields, beside these')
    }
    tries.current.push(changed)
    await updateScheduledMessage(dispatch, changed)
  }

  const leaveWith = (success: string) => () => {
    leave()
    dispatch(showSystemMessage(aboutPatient(success, individualId)))
  }
  const leave = () => safelyGoBack(navigation)

  const form = useForm({
    what: 'scheduled message',
    individualId,
    about: scheduleId,
    initial: stored ? wordsOf(stored) : empty,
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
      onConfirm: () =>
        form.run(
          () => deleteScheduledMessage(dispatch, scheduleId),
          leaveWith(keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS),
          keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR,
        ),
    })

  return {stored, form, leave, onDelete}
}
