import type {IndividualForm} from '@/api-clients/forms'
import {trackFormCompleted} from '@/backend/analytics/trackers'
import {individualChat} from '@/backend/messaging/chats'
import {sendMessage} from '@/backend/messaging/send-message'
import {assertNonNull} from '@/core/assert'
import {noOps} from '@/core/async/do-nothing'
import {getTranslate} from '@/core/translate'
import {selectIndividual} from '@/state/individual'
import type {MessageAuthor} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch, getDispatch} from '@/state/store/store-access'

/** Tells the clinic, by a message in the conversation, that the patient has answered a form. */
export const announceCompletion = async (form: IndividualForm) => {
  const {id, formTitle, organizationId, individualId} = form
  const author = selectIndividual(currentState()) as MessageAuthor
  // Whoever has signed in while it was saved has answered nothing.
  if (author.id !== individualId) return
  // What was left unsent in one workspace may arrive while another one's conversation is on screen.
  const isOpen = organizationId === sessionHolder.getOrganizationId()
  const dispatch = isOpen ? assertNonNull(getDispatch()) : (noOps as unknown as Dispatch)
  const text = getTranslate()('FORM_FORM_COMPLETED_TEXT', {formTitle, formId: id})
  const chat = individualChat({organizationId, individualId})
  await sendMessage(dispatch, chat, author, text, {meta: null})
  trackFormCompleted(individualId)
}
