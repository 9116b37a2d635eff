import type {FormLink} from '@/navigation/screens'

export const isFormLink = (link: string) => /^\/form(Template)?\//.test(link)

const idAfter = (path: string, link: string) =>
  new RegExp(`^${path}([^/?#]+)$`, 'i').exec(link)?.[1]

/** What the form's screen is told. A link that is no good names nothing. */
export const toFormLink = (link: string, messageId: string): FormLink => ({
  formId: idAfter('/form/', link),
  formTemplateId: idAfter('/formTemplate/', link),
  messageId,
})
