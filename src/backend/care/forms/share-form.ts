import type {IndividualForm} from '@/api-clients/forms'
import {rememberAuthor} from '@/backend/guards/invariants'
import {onlyHere} from '@/backend/guards/only-here'
import {patientChat} from '@/backend/messaging/chats'
import {sendMessage} from '@/backend/messaging/send-message'
import {formatToFullName} from '@/core/text/person-names'
import type {Translate} from '@/core/translate'
import type {MessageAuthor} from '@/state/records/message'
import type {Dispatch} from '@/state/store/store-access'
import {createIndividualForm} from './individual-forms'

const sharedFormMessage = (
  translate: Translate,
  {id, formTitle}: IndividualForm,
  {firstName, lastName}: MessageAuthor,
) =>
  translate('SHARE_FORM_MESSAGE_SHARED', {
    name: formatToFullName(firstName, lastName),
    formTitle,
    formId: id,
  })

interface Share {
  formTemplateId: string
  individualId: string
  organizationId: string
  author: MessageAuthor
  translate: Translate
}

/** Makes the patient's own form, and writes the link to it into the conversation. */
export const shareForm = async (
  dispatch: Dispatch,
  {author, translate, formTemplateId, ...patient}: Share,
) => {
  // The message goes out even when another workspace is open by then, but it doesn't show there.
  const dispatchHere = onlyHere(dispatch)
  const checkAuthor = rememberAuthor()
  const form = await createIndividualForm({formTemplateId, ...patient})
  checkAuthor()
  const chat = patientChat(patient)
  const text = sharedFormMessage(translate, form, author)
  // It shows at once, and tells itself when it can't be sent.
  sendMessage(dispatchHere, chat, author, text, {meta: null})
}
