import {useState} from 'react'
import type {TextInputKeyPressEvent} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import {isConflict} from '@/api-clients/refusal'
import {inviteRepresentative} from '@/backend/contacts/invitations'
import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {usePhoneNumberOrEmailInput} from '@/components/form-view/usePhoneNumberOrEmailInput'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {formatOrganizationName} from '@/core/text/organization-name'
import {type TextKey, useTranslate} from '@/core/translate'
import {REPRESENTATIVES_INVITED_REPRESENTATIVES} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'
import {showSuccessAlert} from './show-success-alert'

export const useInviteRepresentative = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organizationId = useSelector(selectOrganizationUuid)
  const inviterId = useSelector(selectUserUuid)
  const {name} = useSelector(selectOrganization)
  const {parsedPhoneNumber, validPhoneNumber, ...input} = usePhoneNumberOrEmailInput()
  const [error, setError] = useState<TextKey>()
  const [isBusy, run] = useBusy()
  const attempt = useAttempt({title: 'INVITE_REPRESENTATIVE_TITLE'})
  const isHere = useIsHere()

  const onCancel = () => navigation.navigate(REPRESENTATIVES_INVITED_REPRESENTATIVES)

  const send = async () => {
    const phoneNumber = parsedPhoneNumber?.number
    if (!organizationId || !inviterId || !phoneNumber) return
    // The field tells it. Whoever has gone on doesn't see it there.
    const invite = async () => {
      try {
        await inviteRepresentative({organizationId, phoneNumber, inviterId})
        return true
      } catch (failure) {
        setError(
          isConflict(failure)
            ? 'INVITE_REPRESENTATIVE_ALREADY_ADDED_MESSAGE'
            : 'INVITE_REPRESENTATIVE_ERROR_MESSAGE',
        )
        throw failure
      }
    }
    const isSent = await attempt('invite-representative-error', invite, undefined, phoneNumber)
    if (!isSent || !isHere()) return
    await showSuccessAlert(dispatch, {
      title: translate('INVITE_REPRESENTATIVE_SUCCESS_ALERT_TITLE'),
      message: translate('INVITE_REPRESENTATIVE_SUCCESS_ALERT_MESSAGE'),
      text: translate('OK'),
      close: onCancel,
    })
  }
  const onSend = () => run(send)

  /** What was wrong with one number says nothing about the next. */
  const onChangePhoneNumber = (text: string) => {
    setError(undefined)
    input.onChangePhoneNumber(text)
  }
  const onChangeCountry = (country: string) => {
    setError(undefined)
    input.onChangeCountry(country)
  }

  return {
    ...input,
    onChangePhoneNumber,
    onChangeCountry,
    workspace: formatOrganizationName(name, translate),
    error,
    isSending: isBusy,
    canSend: validPhoneNumber,
    onCancel,
    onSend,
    onKeyPress: (event: TextInputKeyPressEvent) =>
      submitOnEnterKey(event, onSend, validPhoneNumber),
  }
}
