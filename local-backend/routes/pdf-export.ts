/*
 * Turns a conversation or an answered form into a PDF file. Both routes prepare paragraphs and
 * hand them to keep, which creates the file, stores it in world.uploads and answers with its
 * address.
 */
import {randomUUID} from 'node:crypto'
import type {Backend} from '../backend'
import {type Addressed, toAddress} from '../origin'
import {
  conversation,
  heading,
  nameOf,
  patient,
  plain,
  small,
  toRecord,
} from '../pdf/conversation-record'
import type {Paragraph} from '../pdf/create-pdf'
import {type Accepted, type App, listOf, partOf, text} from '../shape'

const form = partOf({
  organization: partOf({}, {name: text}),
  contact: patient,
  form: partOf({}, {formTitle: text}),
  messages: listOf(partOf({}, {question: text, answer: text})),
})

/** The service that makes PDF files of conversations and answered forms. */
export const pdfExport = (app: App, {world}: Backend) => {
  const keep = async (
    request: Addressed,
    name: string,
    paragraphs: Paragraph[],
    contact: Accepted<typeof patient>,
  ) => {
    // It reads a font, which nobody needs at the start.
    const {createPdf} = await import('../pdf/create-pdf')
    // Eight characters of a UUID keep files of the same kind apart, as in "form-1a2b3c4d.pdf". The
    // same name is the key in world.uploads and the end of the address, so the two must stay
    // equal.
    const fileName = `${name}-${randomUUID().slice(0, 8)}.pdf`
    world.uploads.set(fileName, {
      type: 'application/pdf',
      content: createPdf(paragraphs, nameOf(contact)),
    })
    return {url: toAddress(request, `/uploads/${fileName}`)}
  }

  app.post('/export/pdf/conversation', {schema: {body: conversation}}, async request =>
    keep(request, 'conversation', toRecord(world, request.body), request.body.contact),
  )

  app.post('/export/pdf/form', {schema: {body: form}}, async request => {
    // Inside this handler, form means the form that was sent and hides the schema of the same
    // name.
    const {organization, contact, form, messages} = request.body
    // Missing parts are filtered out before joining, so that no stray commas remain: without a nin
    // the line reads "NAME, CLINIC".
    return keep(
      request,
      'form',
      [
        heading(form.formTitle),
        small([nameOf(contact), contact.nin, organization.name].filter(Boolean).join(', ')),
        ...messages.flatMap(({question, answer}) => [small(), small(question), plain(answer)]),
      ],
      contact,
    )
  })
}
