import {FormsApi, type IndividualForm, type NewForm} from '@/api-clients/forms'
import {reportOutcome} from '@/backend/analytics/report-outcome'
import {createClient} from '@/backend/http/create-client'
import type {FormLink} from '@/navigation/screens'

const formsApi = createClient(FormsApi, '/forms')

export const getIndividualForm = (id: string) => formsApi.getIndividualForm({id})

/** What the server takes of a form; it adds more to the one that it gives. */
const toRequest = ({
  epilogue,
  form,
  formTemplateId,
  formTitle,
  id,
  individualId,
  introduction,
  messageId,
  numberOfQuestions,
  organizationId,
}: IndividualForm): IndividualForm => ({
  ...{id, individualId, organizationId, messageId, formTemplateId},
  ...{formTitle, introduction, form, epilogue, numberOfQuestions},
})

export const updateIndividualForm = (id: string, form: IndividualForm) =>
  reportOutcome(
    'FORM_QUESTION_ANSWERED',
    formsApi.updateIndividualForm({id, form: toRequest(form)}),
  )

export const getFormTemplates = (organizationId: string) =>
  formsApi.getFormTemplates({organizationId})

export const createIndividualForm = (newForm: NewForm) => formsApi.createIndividualForm({newForm})

/** A link to a template makes the patient's form when it is opened for the first time. */
export const getLinkedForm = async (
  {formId, formTemplateId, messageId}: FormLink,
  patient: {individualId: string; organizationId: string},
) => {
  if (messageId && formTemplateId) {
    return createIndividualForm({formTemplateId, messageId, ...patient})
  }
  if (!formId) throw new Error('The link names no form')
  return getIndividualForm(formId)
}
