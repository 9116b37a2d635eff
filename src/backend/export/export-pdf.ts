import {pdfEndpoint} from '@/core/settings/environment'
import {getI18nInstance} from '@/core/translate'
import type {OrganizationDetails} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import type {IndividualForm} from '@/state/records/individual-form'
import {openPdf} from './open-pdf'

interface Subject {
  contact: Contact
  organization: Partial<OrganizationDetails>
}

/**
 * Has a PDF made, and downloads or opens it. The service takes all that it shows, and no token. A long text takes its
 * time, so nothing ends the call early.
 */
export const exportPdf = async <Content extends Subject>(
  kind: 'conversation' | 'form',
  content: Content,
) => {
  const response = await fetch(`${pdfEndpoint()}/export/pdf/${kind}`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify({...content, language: getI18nInstance()?.language}),
  })
  const {url} = (await response.json()) as {url?: string}
  if (!url) throw new Error(`The service has made no PDF: ${response.status}`)
  await openPdf(url)
}

export const exportFormToPDF = (form: IndividualForm, {contact, organization}: Subject) =>
  exportPdf('form', {form, messages: form.form, contact, organization})
