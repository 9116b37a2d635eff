import {useCallback, useEffect, useState, useSyncExternalStore} from 'react'
import {AppState} from 'react-native'
import {useSelector} from 'react-redux'

import {getLinkedForm} from '@/backend/care/forms/individual-forms'
import {findOpened, type Questionnaire} from '@/backend/care/forms/questionnaire'
import {openQuestionnaire} from '@/backend/care/forms/save-answers'
import type {FormLink} from '@/navigation/screens'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'

/** Opens the patient's form, and loads it again whenever the app comes back: another device may have gone on with it. */
export const useQuestionnaire = ({formId, formTemplateId, messageId}: FormLink) => {
  const individualId = useSelector(selectUserUuid) ?? ''
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  // It is there at once when one comes back, also while a slow network still takes the last answers along.
  const [questionnaire, setQuestionnaire] = useState<Questionnaire | undefined>(findOpened(formId))
  const [hasFailed, setFailed] = useState(false)

  const refresh = useCallback(async () => {
    setFailed(false)
    try {
      const link = {formId, formTemplateId, messageId}
      const patient = {individualId, organizationId}
      setQuestionnaire(await openQuestionnaire(() => getLinkedForm(link, patient)))
    } catch {
      setFailed(true)
    }
  }, [formId, formTemplateId, messageId, individualId, organizationId])

  useEffect(() => {
    refresh()
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') refresh()
    })
    return () => subscription.remove()
  }, [refresh])

  // What is open stays open when a later load fails.
  return {questionnaire, refresh, hasFailed: hasFailed && !questionnaire}
}

/** Draws anew only when what is read has changed, so that typing draws nothing but the field. */
export const useAnswering = <Value>(
  questionnaire: Questionnaire,
  read: (questionnaire: Questionnaire) => Value,
) => {
  const subscribe = useCallback(
    (listener: () => void) => {
      questionnaire.listeners.add(listener)
      return () => {
        questionnaire.listeners.delete(listener)
      }
    },
    [questionnaire],
  )
  return useSyncExternalStore(subscribe, () => read(questionnaire))
}
