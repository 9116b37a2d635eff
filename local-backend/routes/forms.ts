/*
 * Lets a clinic list its questionnaire templates, creates a patient's copy of one, and takes back
 * the patient's answers. A copy is made on request or found again through the message that shared
 * it. Reading and saving both start by finding the form and checking the asker against the ids
 * stored in it. Saving replaces the stored form with the one sent.
 */
import {type Asking, readerOfRecord, representativeOf} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {addIndividualForm} from '../forms'
import {type App, ids, listOf, object, text, wholeNumber} from '../shape'
import {findPatient} from '../world'

const question = object(
  {questionNumber: wholeNumber, question: text},
  {
    answer: text,
    skipOnAnswer: listOf(text),
    skipToQuestion: wholeNumber,
    secondarySkip: listOf(object({answer: listOf(text), skipToQuestion: wholeNumber})),
  },
)
/**
 * A saved body becomes the stored form as it is, so this shape has to cover what a form holds.
 */
const individualForm = object(
  {
    id: text,
    formTemplateId: text,
    formTitle: text,
    individualId: text,
    organizationId: text,
    introduction: text,
    epilogue: text,
    numberOfQuestions: wholeNumber,
    form: listOf(question),
  },
  {messageId: text},
)

/** Questionnaires that a clinic shares and its patients answer. */
export const forms = (app: App, backend: Backend) => {
  const {world} = backend

  app.get(
    '/forms/formTemplates',
    {schema: {querystring: object({organizationId: text})}},
    async request => {
      const {organizationId} = request.query
      representativeOf(backend, request, organizationId)
      return world.formTemplates
        .filter(template => template.organizationId === organizationId)
        .map(({formTemplateId, formTitle}) => ({formTemplateId, formTitle}))
    },
  )

  app.post(
    '/forms/individualForms',
    {
      schema: {
        body: object(
          {formTemplateId: text, individualId: text, organizationId: text},
          {messageId: text},
        ),
      },
    },
    async request => {
      const {organizationId, individualId, formTemplateId, messageId} = request.body
      readerOfRecord(backend, request, request.body)
      findPatient(world, organizationId, individualId)
      // The template must belong to the same clinic as the patient; another clinic's template id
      // counts as not found.
      const template = found(
        world.formTemplates.find(
          other =>
            other.formTemplateId === formTemplateId && other.organizationId === organizationId,
        ),
      )
      // The app asks anew whenever somebody follows the link in a message.
      const existing = world.individualForms.find(
        form =>
          messageId &&
          form.messageId === messageId &&
          form.individualId === individualId &&
          form.formTemplateId === formTemplateId,
      )
      // Two requests with the same message, patient and template get the same form, with any
      // answers saved so far. Without a messageId nothing matches, and each request makes a new
      // form.
      return existing ?? addIndividualForm(world, template, {individualId, messageId})
    },
  )

  // The form comes first because the access check needs the ids it holds. The result joins the
  // form with what the check returns, from which saving takes isPatient.
  const formInPath = (request: Asking & {params: {id: string}}) => {
    const form = found(world.individualForms.find(({id}) => id === request.params.id))
    return {form, ...readerOfRecord(backend, request, form)}
  }

  app.get(
    '/forms/individualForms/:id',
    {schema: {params: ids('id')}},
    async request => formInPath(request).form,
  )

  app.put(
    '/forms/individualForms/:id',
    {schema: {params: ids('id'), body: individualForm}},
    async request => {
      const {form, isPatient} = formInPath(request)
      // The clinic may read the form, but only the patient may fill it in.
      if (!isPatient) throw new Refusal(403, 'ACCESS_DENIED')
      const {id, individualId, organizationId, formTemplateId} = form
      // The body replaces the whole form, so without this comparison it could change the form's id
      // or hand it to another patient, clinic or template.
      const belongsElsewhere =
        request.body.id !== id ||
        request.body.individualId !== individualId ||
        request.body.organizationId !== organizationId ||
        request.body.formTemplateId !== formTemplateId
      if (belongsElsewhere) throw new Refusal(400, 'INVALID_INPUT')
      // Nothing is merged. The form was found in this array with no await in between, so indexOf
      // cannot miss it.
      world.individualForms[world.individualForms.indexOf(form)] = request.body
      return {}
    },
  )
}
