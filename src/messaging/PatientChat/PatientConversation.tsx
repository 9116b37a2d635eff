/*
 * Gathers what ChatView needs for one contact: the messages in the store under the contact's id, a
 * chat bound to organisation and contact, and a conversation that joins chat, author and dispatch
 * for the bubbles. The header, the resolve bar and the banners go in as children. The same chat
 * object serves the view, the live updates and the conversation. Chat and conversation are
 * memoised because the rows of the history are drawn again whenever the conversation is a new
 * object.
 */
import {useIsFocused} from '@react-navigation/native'
import NotebookPen from 'lucide-react-native/icons/notebook-pen'
import Video from 'lucide-react-native/icons/video'
import {useMemo} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {patientChat} from '@/backend/messaging/chats'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {useIsKeyboardOpen} from '@/components/safe-area'
import {getContactName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {ChatView} from '@/messaging/ChatView'
import {patientShareOptions} from '@/messaging/composer/share-options'
import {patientConversation} from '@/messaging/conversation'
import {ResolveBar} from '@/messaging/ResolveBar'
import {useLiveChat} from '@/messaging/useLiveChat'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_CASE_NOTES, REPRESENTATIVES_PATIENT_INFO} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useIsLow} from '@/navigation/useIsLow'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectOrgMessages} from '@/state/org-messages'
import {selectIsMarkChatResolvedEnabled} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import type {Message} from '@/state/records/message'
import {selectRepresentative} from '@/state/representative'
import type {Dispatch} from '@/state/store/store-access'
import {PatientChatBanners} from './PatientChatBanners'
import {useInstantCall} from './useInstantCall'

interface Props {
  contact: Contact
  navigation: Navigation
  opensWithMenu?: boolean
}

/**
 * One shared array, since a fresh [] at each render would look like changed messages to whatever
 * compares by identity.
 */
const noMessages: Message[] = []

/**
 * Expects to be mounted anew for each contact, as PatientChat does with its key: the hooks in it
 * hold state that belongs to one patient.
 */
export function PatientConversation({contact, navigation, opensWithMenu}: Props) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const author = useSelector(selectRepresentative)
  const canBeResolved = useSelector(selectIsMarkChatResolvedEnabled)
  // data and noMoreHistoricalMessages are kept by contact id and may have no entry yet, hence the
  // fallbacks below. loading and error aren't split by contact.
  const {data, noMoreHistoricalMessages, loading, error} = useSelector(selectOrgMessages)
  const {id, nin, phoneNumber, lastName, zuvoTeam} = contact
  // Besides the title, this fills the phoneNumber slot in the label of the call button.
  const {fullName} = getContactName({...contact, translate})
  // isPreparing keeps the loading modal up from the press until the attempt has ended.
  const {call, isPreparing} = useInstantCall(contact, navigation)
  // Called on a line of its own: as a hook behind the && below it would be skipped while the
  // keyboard is closed, and React needs the same hooks at each render.
  const isLow = useIsLow()
  // On a phone on its side, the keyboard would lie over the field in which one writes.
  const isCramped = useIsKeyboardOpen() && isLow

  // Changes with the organisation or the contact's id alone. A new chat also makes a new
  // conversation, and with it redraws the messages.
  const chat = useMemo(() => patientChat({organizationId, individualId: id}), [organizationId, id])
  // Every refresh of the patients makes a new contact. That alone must not draw all messages again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: messages need no more of the contact
  const conversation = useMemo(
    () => patientConversation({dispatch, chat, author}, contact),
    [dispatch, chat, author, lastName, zuvoTeam],
  )
  // A stack keeps this screen mounted below the ones opened from it, such as the case notes, so
  // being mounted doesn't mean being shown.
  useLiveChat(chat, {isShown: useIsFocused()})

  return (
    <ChatView
      messages={data[id] ?? noMessages}
      noMoreHistoricalMessages={noMoreHistoricalMessages[id] ?? false}
      loading={loading}
      error={error}
      conversation={conversation}
      chat={chat}
      author={author}
      options={patientShareOptions}
      pdfConsent="GENERIC_SHARE"
      enableReadReceipt
      atBottom
      opensWithMenu={opensWithMenu}
    >
      <Header
        title={fullName}
        subTitle={nin || phoneNumber}
        titleCentered={false}
        titleOnPress={() => navigation.navigate(REPRESENTATIVES_PATIENT_INFO)}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
        rightIcon={NotebookPen}
        rightLabel={translate('CASE_NOTES_TITLE')}
        rightOnPress={() => navigation.navigate(REPRESENTATIVES_CASE_NOTES)}
        rightSecondIcon={Video}
        rightSecondLabel={translate('CONTACT_INFO_CALL_PHONE_NUMBER_OPTION', {
          phoneNumber: fullName,
        })}
        rightSecondOnPress={call}
      />
      <LoadingModal loading={isPreparing} />
      {canBeResolved && !isCramped && <ResolveBar />}
      <PatientChatBanners contact={contact} />
    </ChatView>
  )
}
