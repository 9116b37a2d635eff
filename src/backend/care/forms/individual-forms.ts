import {
  baseUrl,
  getRequest,
  joinPath,
  options,
  postRequest,
  putRequest,
  toQueryParameters,
} from '@/backend/http'
import type {FormTemplate, IndividualForm} from '@/state/records/individual-form'

// Ids come out of links in messages, where anybody may write anything.
const formUrl = (id: string) => joinPath(baseUrl, 'forms/individualForms', encodeURIComponent(id))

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
