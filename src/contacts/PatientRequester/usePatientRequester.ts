/*
 * Brings together the request in the store, the two questions put before a decision, and the
 * sending of the answer. Confirming and rejecting both end in answer, which runs the call under
 * the busy flag and inside an attempt. When the call returns a message key, the contact list is
 * opened and the message shown there.
 */
import {useDispatch, useSelector} from 'react-redux'

import {fetchRequestAgain} from '@/backend/contacts/fetch-request'
import {alertService} from '@/components/overlays/alert-service'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR} from '@/core/settings/system-message-keys'
import {namesOf} from '@/core/text/names-of'
import {getContactName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {openContactList} from '@/navigation/open-tab'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {selectRequest, selectRequestError, selectRequestLoading} from '@/state/request'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {handleContactRequester} from './handle-contact-requester'

export const usePatientRequester = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const request = useSelector(selectRequest)
  const hasFailed = useSelector(selectRequestError)
  const isLoadingRequest = useSelector(selectRequestLoading)
  // The fallback keeps the decision's organizationId a string when no organization is selected.
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const organization = useSelector(selectOrganization)
  const [isBusy, run] = useBusy()
  const attempt = useAttempt({thing: request.id})
  const isHere = useIsHere()

  const names = namesOf(request, organization, translate)
  const {fullName, workspaceName} = names
  const onBack = () => openContactList(navigation)

  /** For the request that was on screen when the question was put. */
  const answer = (accept: boolean) => () =>
    run(() =>
      attempt(SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR, async () => {
        const decision = {requesterId: request.id, organizationId, accept}
        // A conflict or a request that is gone comes back as a message key too, so those leave the
        // screen just as a success does. Other errors are thrown past the lines below to the
        // attempt, and the request stays open for another try.
        const message = await handleContactRequester(decision)
        // The answer has been handled by now. Without this check, somebody who moved on during the
        // wait would be pulled to the contact list.
        if (!isHere()) return
        onBack()
        dispatch(showSystemMessage(message, {username: fullName, workspaceName}))
      }),
    )

  // answer(true) only builds the function; nothing is sent until the question is confirmed.
  const onConfirm = () =>
    askConsent({
      title: translate('REQUESTER_PROMPT_TITLE_CONFIRM'),
      message: translate('REQUESTER_PROMPT_MESSAGE_CONFIRM', names),
      confirmText: translate('GENERIC_CONFIRM'),
      onConfirm: answer(true),
    })

  // Lists its buttons itself. Cancel has no handler, so choosing it sends nothing.
  const onReject = () =>
    alertService(
      {
        title: translate('REQUESTER_PROMPT_TITLE_REJECT'),
        message: translate('REQUESTER_PROMPT_MESSAGE_REJECT', names),
        buttons: [
          {text: translate('GENERIC_CANCEL'), style: 'cancel'},
          {text: translate('GENERIC_REJECT'), onPress: answer(false)},
        ],
        options: {cancelable: true},
      },
      dispatch,
    )

  return {
    request,
    title: getContactName({...request, translate}).fullName,
    organization: workspaceName,
    isLoading: isBusy || isLoadingRequest,
    hasFailed,
    // Takes no id from here; only dispatch is handed over.
    load: () => fetchRequestAgain(dispatch),
    onConfirm,
    onReject,
    onBack,
  }
}
