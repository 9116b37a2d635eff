/*
 * Lists the organization's form templates and shares the chosen one with the current contact. The
 * work is nested: the busy guard outside, the attempt with its error key within, and the request
 * to the server innermost.
 */
import {useCallback} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {getFormTemplates} from '@/backend/care/forms/individual-forms'
import {shareForm} from '@/backend/care/forms/share-form'
import {useChoices} from '@/care/choices/useChoices'
import {useCloseModal} from '@/components/Modal'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_SHARE_FORM_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectRepresentative} from '@/state/representative'
import type {Dispatch} from '@/state/store/store-access'

export function useShareForm() {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const close = useCloseModal()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  const attempt = useAttempt({individualId: contact?.id})
  const author = useSelector(selectRepresentative)
  // The callback stays the same function until the organization changes, so a mere render does not
  // hand useChoices a new loader.
  const {choices, load} = useChoices(
    useCallback(() => getFormTemplates(organizationId), [organizationId]),
  )

  const [isSharing, runOnce] = useBusy()

  // The sheet stays until the form is there: whoever saw nothing happen would share it once more.
  const share = (formTemplateId: string) =>
    runOnce(async () => {
      const sharing = async () => {
        // This is the contact of the render in which the row was pressed. A change of patient
        // while the request runs does not send the form to somebody else.
        if (!contact) return
        const individualId = contact.id
        await shareForm(dispatch, {formTemplateId, individualId, organizationId, author, translate})
      }
      // Names the attempt by patient and template, for instance "p1 f7", so the same form for
      // another patient is a thing of its own.
      const thing = `${contact?.id} ${formTemplateId}`
      await attempt(SYSTEM_MESSAGE_SHARE_FORM_ERROR, sharing, undefined, thing)
      close()
    })

  return {choices, load, isSharing, share}
}
