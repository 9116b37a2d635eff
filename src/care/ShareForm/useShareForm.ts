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
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'

export function useShareForm() {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  const author = useSelector(selectRepresentative) as MessageAuthor
  const {choices, load} = useChoices(
    useCallback(async () => (await getFormTemplates(organizationId)) ?? [], [organizationId]),
  )

  const share = async (formTemplateId: string) => {
    if (!contact) return
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_SHARE_FORM_ERROR))
    const individualId = contact.id
    try {
      await shareForm(dispatch, {formTemplateId, individualId, organizationId, author, translate})
    } catch {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_SHARE_FORM_ERROR))
    }
  }

  return {choices, load, share}
}
