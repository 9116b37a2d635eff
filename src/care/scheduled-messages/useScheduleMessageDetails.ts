import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {
  deleteScheduledMessage,
  findNewerVersion,
  updateScheduledMessage,
} from '@/backend/care/scheduled-messages'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {useBusy} from '@/core/async/useBusy'
import * as keys from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectScheduledMessages} from '@/state/scheduled-messages'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, showSystemMessage} from '@/state/system-message'
import {useScheduledMessage} from './useScheduledMessage'

export type Props = ScreenProps<typeof REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS>

export const useScheduleMessageDetails = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const {messageList} = useSelector(selectScheduledMessages)
  const [stored, setStored] = useState(
    messageList.find(({scheduleId}) => scheduleId === route.params?.scheduleId),
  )
  const scheduled = useScheduledMessage(stored)
  const [isBusy, runOnce] = useBusy()
  const attempt = useAttempt()
  const {setDirty} = useConfirmNavigatingAway({onDiscard: scheduled.forgetDraft})
  const isChanged = Boolean(stored && scheduled.isChanged)
  useEffect(() => setDirty(isChanged), [isChanged, setDirty])
  const leave = () => safelyGoBack(navigation)

  const finish = (send: () => Promise<unknown>, success: string, failure: string) =>
    runOnce(() =>
      attempt(failure, async () => {
        await send()
        setDirty(false)
        scheduled.forgetDraft()
        // Whoever has gone on may be with another patient by now.
        if (!navigation.isFocused()) return
        leave()
        dispatch(showSystemMessage(aboutPatient(success, scheduled.individualId)))
      }),
    )

  const onUpdate = () => {
    if (!stored || !scheduled.canSave()) return
    const changed = {...scheduled.toRecord(), scheduleId: stored.scheduleId}
    const save = async () => {
      const newer = await findNewerVersion(stored, changed)
      if (newer) {
        setStored(newer)
        throw new Error('A colleague’s changes have come into the fields, beside these')
      }
      await updateScheduledMessage(dispatch, changed)
    }
    finish(
      save,
      keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_SUCCESS,
      keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_ERROR,
    )
  }

  const onDelete = ({scheduleId}: {scheduleId: string}) =>
    askConsent({
      title: translate('SCHEDULED_MESSAGE_DELETE_PROMPT_TITLE'),
      message: translate('SCHEDULED_MESSAGE_DELETE_PROMPT_CONSENT_MESSAGE_ALERT'),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      onConfirm: () =>
        finish(
          () => deleteScheduledMessage(dispatch, scheduleId),
          keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS,
          keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR,
        ),
    })

  return {stored, scheduled, isBusy, leave, onUpdate, onDelete}
}
