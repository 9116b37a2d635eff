/*
 * Joins the patient's messages in the store to ChatView. The ids of workspace and user make the
 * chat, and chat and author make the conversation. Unlike ColleaguesChat it has no waiting state
 * of its own: ChatView is rendered from the first moment and shows its spinner while there are no
 * messages and loading is set. When the screen loses focus, the chat groups are fetched again.
 */
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useMemo} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {fetchChatGroupsIndividual} from '@/backend/contacts/fetch-chat-groups'
import {individualChat} from '@/backend/messaging/chats'
import {Header} from '@/components/Header'
import {Banners} from '@/components/overlays/Banners'
import {ignoreError} from '@/core/async/do-nothing'
import {
  SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_ACCEPTED,
  SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_CANCELLED,
  SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_TO_BE_RESCHEDULED,
} from '@/core/settings/system-message-keys'
import {formatOrganizationName} from '@/core/text/organization-name'
import {useTranslate} from '@/core/translate'
import {selectIndividual} from '@/state/individual'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {selectMessages} from '@/state/messages'
import {selectWorkspaceName} from '@/state/organization'
import type {MessageAuthor} from '@/state/records/message'
import type {Dispatch} from '@/state/store/store-access'
import {ChatView} from './ChatView'
import {individualConversation} from './conversation'
import {useLiveChat} from './useLiveChat'

/** The patient's conversation with the workspace. */
export function IndividualChat() {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  // Both ids have a fallback, so that the chat can be made and the hooks below run in every
  // render.
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  // The patient's own record is missing for a moment when another workspace opens.
  const individualId = useSelector(selectUserUuid) ?? ''
  const name = useSelector(selectWorkspaceName)
  const author = useSelector(selectIndividual) as MessageAuthor
  const {data, ...slice} = useSelector(selectMessages)
  const isFocused = useIsFocused()

  // The object stays the same until one of the ids changes, which spares the conversation, and
  // ChatView's memoized copy of it, from being rebuilt in each render.
  const chat = useMemo(
    () => individualChat({organizationId, individualId}),
    [organizationId, individualId],
  )
  const conversation = useMemo(
    () => individualConversation({dispatch, chat, author}),
    [dispatch, chat, author],
  )
  useLiveChat(chat, {isShown: isFocused, isLoaded: !slice.loading})

  // What has been read here counts no more.
  useEffect(() => {
    // The cleanup is registered only while the screen has focus, so it runs when focus is lost or
    // the screen unmounts with it, and not on arriving.
    if (!isFocused) return
    return () => {
      // Nobody waits for this request, and without the catch a failure would end as an unhandled
      // rejection.
      fetchChatGroupsIndividual(dispatch).catch(ignoreError)
    }
  }, [dispatch, isFocused])

  // Header and meeting banners are children of ChatView, so they lie above its own banners and
  // mount anew with it when the key changes.
  return (
    <ChatView
      // What has been typed for one workspace must not reach the next.
      key={chat.id}
      {...slice}
      messages={data}
      chat={chat}
      conversation={conversation}
      author={author}
    >
      <Header showOrgSwitcher title={formatOrganizationName(name, translate)} />
      <Banners
        items={[
          {
            messageKey: SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_ACCEPTED,
            text: 'FORCE_PATIENT_MEETING_CONFIRMATION_ACCEPTED_BANNER',
            look: 'info',
            stays: true,
            dismissable: true,
          },
          {
            messageKey: SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_TO_BE_RESCHEDULED,
            text: 'FORCE_PATIENT_MEETING_CONFIRMATION_TO_BE_RESCHEDULED_BANNER',
            look: 'info',
            stays: true,
            dismissable: true,
          },
          {
            messageKey: SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_CANCELLED,
            text: 'FORCE_PATIENT_MEETING_CONFIRMATION_CANCELLED_BANNER',
            look: 'info',
            stays: true,
            dismissable: true,
          },
        ]}
      />
    </ChatView>
  )
}
