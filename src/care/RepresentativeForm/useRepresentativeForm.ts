/*
 * Loads the form a route points to for one patient, and exports it as a PDF. The three ids of the
 * route and those of patient and organization make up the request; a change in one of them gives a
 * new refresh, which the effect then runs. An export passes through three stages in order:
 * consent, the busy guard, then the attempt that carries the error key.
 */
import {useCallback, useEffect, useState} from 'react'
import {useSelector} from 'react-redux'
import type {IndividualForm} from '@/api-clients/forms'
import {getLinkedForm} from '@/backend/care/forms/individual-forms'
import {exportFormToPDF} from '@/backend/export/export-pdf'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_EXPORT_PDF_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import type {REPRESENTATIVES_FORM} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {currentState} from '@/state/store/store-access'

export function useRepresentativeForm({
  route,
}: Pick<ScreenProps<typeof REPRESENTATIVES_FORM>, 'route'>) {
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const attempt = useAttempt()
  // The patient of the conversation beneath, whoever is current later.
  const [contact] = useState(useSelector(selectCurrentContact))
  const organization = useSelector(selectOrganization)
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const [form, setForm] = useState<IndividualForm>()
  const [hasFailed, setFailed] = useState(false)
  const [isFetchingPDF, runOnce] = useBusy()
  const {formId, formTemplateId, messageId} = route.params ?? {}
  const individualId = contact?.id ?? ''

  const refresh = useCallback(async () => {
    // Cleared before the request, unlike the form, so a retry goes back from failure to loading
    // while a form fetched earlier stays until a new one replaces it.
    setFailed(false)
    try {
      const link = {formId, formTemplateId, messageId}
      const patient = {individualId, organizationId}
      setForm(await getLinkedForm(link, patient))
    } catch {
      setFailed(true)
    }
  }, [formId, formTemplateId, messageId, individualId, organizationId])

  useEffect(() => {
    refresh()
  }, [refresh])

  const exportPdf = async () => {
    // Consent can be asked before a form has arrived; the export then ends here without reaching
    // the attempt.
    if (!form || !contact) return
    // The function at the end reads the store when it is called, not the contact held above. The
    // exporter can thus learn whether another patient has become current while it was working.
    await attempt(SYSTEM_MESSAGE_EXPORT_PDF_ERROR, () =>
      exportFormToPDF(
        form,
        {contact, organization},
        () => selectCurrentContact(currentState())?.id,
      ),
    )
  }

  const handleExport = () =>
    askConsent({
      title: translate('EXPORT_PDF_FORM_TITLE'),
      message: translate('EXPORT_PDF_FORM_MESSAGE_ALERT', {formName: form?.formTitle}),
      confirmText: translate('GENERIC_CONFIRM'),
      // The busy guard begins with the confirmation, so the loading modal covers the export and
      // not the time the question stands open.
      onConfirm: () => runOnce(exportPdf),
    })

  return {contact, form, hasFailed, refresh, isFetchingPDF, handleExport}
}
