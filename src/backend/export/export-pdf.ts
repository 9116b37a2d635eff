import type {IndividualForm} from '@/api-clients/forms'
import {withInvariant, withOrganizationInvariant} from '@/backend/guards/invariants'
import {pdfEndpoint} from '@/core/settings/environment'
import {getI18nInstance} from '@/core/translate'
import type {OrganizationDetails} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import {openPdf} from './open-pdf'

export interface Subject {
  contact: Contact
  organization: Partial<OrganizationDetails>
}

/** Somebody else's address must not be opened as the export. The local backend's own is http. */
const isFileAddress = (address: unknown): address is string =>
  typeof address === 'string' &&
  (address.startsWith('https://') || address.startsWith(`${pdfEndpoint()}/`))

/** JSON would leave a map, such as that of a patient's representatives, empty. */
const withMaps = (_: string, value: unknown) =>
  value instanceof Map ? Object.fromEntries(value) : value

/**
 * Has a PDF made, and gives its address. The service takes all that it shows, and no token. A long text takes its time,
 * so nothing ends the call early.
 */
export const makePdf = async <Content extends Subject>(
  kind: 'conversation' | 'form',
  content: Content,
) => {
  const response = await fetch(`${pdfEndpoint()}/export/pdf/${kind}`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify({...content, language: getI18nInstance()?.language}, withMaps),
  })
  const {url} = (await response.json()) as {url?: string}
  if (!isFileAddress(url)) throw new Error(`The service has made no PDF: ${response.status}`)
  return url
}

/**
 * Downloads or opens a PDF once it is made. `stillFor` names what must be the same by then: a file that comes up beside
 * another patient could end in that patient's records.
 */
export const openWhenMade = async (making: Promise<string>, stillFor: () => unknown) =>
  openPdf(await withOrganizationInvariant(withInvariant(making, stillFor)))

export const exportFormToPDF = (
  form: IndividualForm,
  {contact, organization}: Subject,
  stillFor: () => unknown,
) => openWhenMade(makePdf('form', {form, messages: form.form, contact, organization}), stillFor)
