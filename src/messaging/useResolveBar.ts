import {useDispatch, useSelector} from 'react-redux'
import {refreshConversation} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {resolveChatGroup} from '@/backend/messaging/chat-groups'
import {resolveConversation} from '@/backend/messaging/resolve-conversation'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR} from '@/core/settings/system-message-keys'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'

export function useResolveBar() {
  const dispatch = useDispatch<Dispatch>()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  const [isLoading, runOnce] = useBusy()

  const individualId = contact?.id ?? ''
  const attempt = useAttempt({individualId})

  const save = async (resolved: boolean) => {
    const patient = {organizationId, individualId}
    await (resolved ? resolveConversation(patient) : resolveChatGroup(patient, false))
    // The contact made anew turns the bar.
    await refreshConversation(dispatch, patient)
  }

  const setResolved = (resolved: boolean) =>
    runOnce(() => attempt(SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR, () => save(resolved)))

  return {
    isResolved: contact?.resolved ?? false,
    resolvedBy: contact?.resolvedBy,
    resolutionDateTime: contact?.resolutionDateTime,
    isLoading,
    resolve: () => setResolved(true),
    unresolve: () => setResolved(false),
  }
}
