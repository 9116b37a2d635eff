/*
 * Defines what the app sends of a conversation and turns it into a flat list of paragraphs, ready
 * for the PDF. A message holds no more than a reference to a form or a shared template, so their
 * contents are looked up in the world and written out below it. Each kind of message has its own
 * way to be read, and the result runs from the oldest message to the newest.
 */
import type {World} from '../records'
import {type Accepted, dateTime, listOf, partOf, text} from '../shape'
import {formatTime, write} from '../wording'
import {fullName} from '../world'
import type {Paragraph} from './create-pdf'

/**
 * Each of these fields may be missing. An author without a name is shown under the name of the
 * contact.
 */
const person = partOf({}, {type: text, firstName: text, lastName: text})
export const patient = partOf({}, {firstName: text, lastName: text, nin: text, phoneNumber: text})

/** Some have told only their number. */
export const nameOf = (contact: Accepted<typeof patient>) =>
  fullName(contact) || contact.phoneNumber || ''

/** What the app sends of a conversation, newest message first. */
export const conversation = partOf(
  {
    organization: partOf({}, {name: text, timeZone: text}),
    contact: partOf({id: text}, {firstName: text, lastName: text, nin: text, phoneNumber: text}),
    messages: listOf(
      partOf(
        {createdAt: dateTime, createdBy: person},
        {
          text,
          type: text,
          attachment: partOf({}, {name: text}),
          meta: partOf(
            {},
            {
              sharedTemplatedMessageId: text,
              originalCreatedAt: text,
              readReceiptRepresentativeFirstName: text,
              readReceiptRepresentativeLastName: text,
            },
          ),
        },
      ),
    ),
  },
  {language: text},
)
type Conversation = Accepted<typeof conversation>
type Message = Conversation['messages'][number]

export const heading = (text = ''): Paragraph => ({text, size: 20})
/**
 * Without text this is an empty line, which serves as the gap between messages.
 */
export const small = (text = ''): Paragraph => ({text, size: 9})
export const plain = (text = ''): Paragraph => ({text, size: 11})

/**
 * Captures the id of a form or form template, up to a question mark or the closing bracket:
 * "[Form](/form/f1?a=b)" gives f1. The leading whitespace belongs to the match, so removing the
 * link removes its line break too. Without the g flag the expression keeps no position between
 * calls and can be shared.
 */
const formLink = /\s*\[[^\]]*\]\(\/form(?:Template)?\/([^)?]+)[^)]*\)/

/** Links by their words and address. All else stays as it was typed. */
const withoutLinks = (text = '') => text.replace(/\[([^\]]+)\]\((https?:[^)\s]+)\)/g, '$1 ($2)')

/** A whole conversation as it can be filed: who said what when, with all that a message leads to. */
export const toRecord = (
  {individualForms, sharedTemplatedMessages}: World,
  {organization, contact, messages, language}: Conversation,
) => {
  const toTime = (time: string) =>
    formatTime({languageCode: language, timeZone: organization.timeZone}, new Date(time), 'medium')
  // An id alone is not enough: a form or template of another patient is treated as if it did not
  // exist.
  const isOfPatient = ({individualId}: {individualId: string}) => individualId === contact.id

  const readTemplate = (id: string | undefined) => {
    const template = sharedTemplatedMessages.find(other => other.id === id && isOfPatient(other))
    const fields = template?.fields.filter(({value}) => value) ?? []
    // An unknown template gives an empty list, and fields without a value are dropped. A value
    // such as 2030-05-01T21:00:00Z is taken for a time and shown in the clinic's time zone.
    return [
      ...fields.map(({name, value = ''}) =>
        plain(`${name}: ${/T.*Z$/.test(value) ? toTime(value) : withoutLinks(value)}`),
      ),
      ...(template?.body ? [plain(withoutLinks(template.body))] : []),
    ]
  }

  /** The patient announces a form once it is answered. */
  const readAnswers = ({createdBy, text}: Message) => {
    // For a message from a professional the id is false, which matches no form. So the answers
    // appear where the patient sent them, and not also where the form was shared.
    const id = createdBy.type === 'individual' && formLink.exec(text ?? '')?.[1]
    const form = individualForms.find(other => other.id === id && isOfPatient(other))
    const answered = form?.form.filter(({answer}) => answer) ?? []
    return answered.flatMap(({question, answer}) => [small(question), plain(answer)])
  }

  // The first case that applies wins: a message with an attachment is shown as a file whatever its
  // type, and a form link is looked for just in messages that none of the types before has
  // claimed.
  const readMessage = (message: Message) => {
    const {text = '', type, attachment, meta = {}} = message
    if (attachment)
      return [plain(write(language, 'file', attachment)), ...(text ? [plain(text)] : [])]
    if (type === 'TEMPLATE') return [plain(text), ...readTemplate(meta.sharedTemplatedMessageId)]
    if (type === 'READ_RECEIPT_CONFIRMATION') {
      const author = fullName({
        firstName: meta.readReceiptRepresentativeFirstName,
        lastName: meta.readReceiptRepresentativeLastName,
      })
      const date = meta.originalCreatedAt && toTime(meta.originalCreatedAt)
      return [small(write(language, 'confirmation', {author, date})), plain(withoutLinks(text))]
    }
    if (formLink.test(text)) {
      // Takes away the link and then the underscores around a whole line, so '_"Knee" has been
      // answered._' loses both. In other messages underscores stay, as they may have been typed.
      const words = text.replace(formLink, '').replace(/^_(.+)_$/gm, '$1')
      return [plain(words), ...readAnswers(message)]
    }
    return [plain(withoutLinks(text))]
  }

  // Details that are missing leave no stray comma. The messages arrive newest first and are
  // reversed in a copy, so the request stays as it was.
  return [
    heading(nameOf(contact)),
    small([contact.nin, contact.phoneNumber, organization.name].filter(Boolean).join(', ')),
    ...messages
      .toReversed()
      .flatMap(message => [
        small(),
        small(`${fullName(message.createdBy) || nameOf(contact)}, ${toTime(message.createdAt)}`),
        ...readMessage(message),
      ]),
  ]
}
