import {
  baseUrl,
  getRequest,
  joinPath,
  options,
  postRequest,
  putRequest,
  toQueryParameters,
} from '@/backend/http'
import {toPathSegment} from '@/core/text/to-path-segment'
import type {FormTemplate, IndividualForm} from '@/state/records/individual-form'

// Ids come out of links in messages, where anybody may write anything.
const formUrl = (id: string) => joinPath(baseUrl, 'forms/individualForms', toPathSegment(id))

export const getIndividualForm = (id: string) =>
  getRequest<IndividualForm>(formUrl(id), undefined, options)

/** Replaces the whole form, so it must hold every answer. */
export const updateIndividualForm = (id: string, form: IndividualForm) =>
  putRequest(formUrl(id), form, {
    ...options,
    metrics: {event: 'FORM_QUESTION_ANSWERED', userId: null, properties: {}},
  })

export const getFormTemplates = (organizationId: string) =>
  getRequest<FormTemplate[] | null>(
    joinPath(baseUrl, 'forms/formTemplates', `?${toQueryParameters({organizationId})}`),
    undefined,
    options,
  )

interface NewForm {
  formTemplateId: string
  individualId: string
  organizationId: string
  /** The message that links to the template. For the same one, the server gives the same form again. */
  messageId?: string
}

export const createIndividualForm = ({
  formTemplateId,
  individualId,
  organizationId,
  messageId,
}: NewForm) =>
  postRequest<IndividualForm>(
    joinPath(baseUrl, 'forms/individualForms'),
    {formTemplateId, individualId, organizationId, messageId},
    options,
  )

/** What a link in a message leads to. */
export interface FormLink {
  formId?: string
  formTemplateId?: string
  messageId?: string
}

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
