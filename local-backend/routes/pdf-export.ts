import {randomUUID} from 'node:crypto'
import type {Backend} from '../backend'
import {type Addressed, toAddress} from '../origin'
import type {Paragraph} from '../pdf/create-pdf'
import {type App, listOf, object, text} from '../shape'
import {fullName} from '../world'

const person = object({}, {firstName: text, lastName: text})
const organization = object({}, {name: text})

const conversation = object({
  organization,
  contact: person,
  messages: listOf(
    object({createdAt: text, createdBy: person}, {text, attachment: object({}, {name: text})}),
  ),
})
const form = object({
  organization,
  contact: person,
  form: object({}, {formTitle: text}),
  messages: listOf(object({}, {question: text, answer: text})),
})

const heading = (text = ''): Paragraph => ({text, size: 20})
const small = (text = ''): Paragraph => ({text, size: 9})
const plain = (text = ''): Paragraph => ({text, size: 11})

/** The service that makes PDF files of conversations and answered forms. */
export const pdfExport = (app: App, {world}: Backend) => {
  const keep = async (request: Addressed, name: string, paragraphs: Paragraph[]) => {
    // It reads a font, which nobody needs at the start.
    const {createPdf} = await import('../pdf/create-pdf')
    const fileName = `${name}-${randomUUID().slice(0, 8)}.pdf`
    world.uploads.set(fileName, {type: 'application/pdf', content: createPdf(paragraphs)})
    return {url: toAddress(request, `/uploads/${fileName}`)}
  }

  app.post('/export/pdf/conversation', {schema: {body: conversation}}, async request => {
    const {organization, contact, messages} = request.body
    return keep(request, 'conversation', [
      heading(fullName(contact)),
      small(organization.name),
      // They come newest first.
      ...messages
        .toReversed()
        .flatMap(({createdAt, createdBy, text, attachment}) => [
          small(),
          small(`${fullName(createdBy)}, ${new Date(createdAt).toLocaleString('en-GB')}`),
          plain(text || attachment?.name),
        ]),
    ])
  })

  app.post('/export/pdf/form', {schema: {body: form}}, async request => {
    const {organization, contact, form, messages} = request.body
    return keep(request, 'form', [
      heading(form.formTitle),
      small(`${fullName(contact)}, ${organization.name ?? ''}`),
      ...messages.flatMap(({question, answer}) => [small(), small(question), plain(answer)]),
    ])
  })
}
