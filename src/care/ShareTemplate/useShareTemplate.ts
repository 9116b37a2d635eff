import {useCallback, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import type {MessageTemplate} from '@/api-clients/templates'
import {getTemplates, shareTemplateMessage} from '@/backend/care/templates/message-templates'
import {useChoices} from '@/care/choices/useChoices'
import {useCloseModal} from '@/components/Modal'
import {useDraft} from '@/components/useDraft'
import {SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR} from '@/core/settings/system-message-keys'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {fillIn, prepareTemplate} from './prepare-template'

export function useShareTemplate() {
  const dispatch = useDispatch()
  const close = useCloseModal()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const representativeId = useSelector(selectUserUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  const individualId = contact?.id ?? ''

  const {choices, load} = useChoices(
    useCallback(async () => {
      const templates = await getTemplates(organizationId)
      // Nobody writes test results by hand.
      return templates.filter(({type}) => type !== 'result')
    }, [organizationId]),
  )
  // Whoever closes the sheet by mistake finds it as it was.
  const [template, setTemplate, forgetTemplate] = useDraft<MessageTemplate | undefined>(
    {what: 'template', about: individualId},
    undefined,
  )
  const [isPreviewing, setPreviewing] = useState(false)
  const [isSharing, setSharing] = useState(false)

  const choose = (chosen: MessageTemplate) => {
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR))
    setTemplate(prepareTemplate(chosen, contact?.nin))
  }

  const share = async () => {
    if (!template) return
    setSharing(true)
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR))
    try {
      await shareTemplateMessage({template, organizationId, individualId, representativeId})
      forgetTemplate()
      close()
    } catch {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR))
      setSharing(false)
    }
  }

  return {
    contact,
    choices,
    load,
    choose,
    template,
    isPreviewing,
    isSharing,
    onChange: (id: string, value: string) => template && setTemplate(fillIn(template, id, value)),
    backToList: () => setTemplate(undefined),
    preview: () => setPreviewing(true),
    backToFields: () => setPreviewing(false),
    share,
  }
}
