import {useCallback} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {getFormTemplates} from '@/backend/care/forms/individual-forms'
import {shareForm} from '@/backend/care/forms/share-form'
import {useChoices} from '@/care/choices/useChoices'
import {SYSTEM_MESSAGE_SHARE_FORM_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {MessageAuthor} from '@/state/records/message'
import {selectRepresentative} from '@/state/representative'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, hideSystemMessage, showSystemMessage} from '@/state/system-message'

export function useShareForm() {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  const author = useSelector(selectRepresentative) as MessageAuthor
  const {choices, load} = useChoices(
    useCallback(() => getFormTemplates(organizationId), [organizationId]),
  )

  const share = async (formTemplateId: string) => {
    if (!contact) return
    const individualId = contact.id
    const failure = aboutPatient(SYSTEM_MESSAGE_SHARE_FORM_ERROR, individualId)
    dispatch(hideSystemMessage(failure))
    try {
      await shareForm(dispatch, {formTemplateId, individualId, organizationId, author, translate})
    } catch {
      dispatch(showSystemMessage(failure))
    }
  }

  return {choices, load, share}
}
