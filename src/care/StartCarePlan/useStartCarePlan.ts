import {useCallback, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {isConflict} from '@/api-clients/refusal'
import type {SchedulingTemplate} from '@/api-clients/scheduling'
import {
  getCarePlans,
  getTemplates,
  startCarePlan,
  withdrawCarePlan,
} from '@/backend/care/scheduling'
import {onlyHere} from '@/backend/guards/only-here'
import {useChoices} from '@/care/choices/useChoices'
import {useOneWish} from '@/care/useOneWish'
import {useCloseModal} from '@/components/Modal'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_START_CARE_PLAN_ERROR,
  SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS,
} from '@/core/settings/system-message-keys'
import {DATE_FORMAT_DMY, formatDate, parseDate} from '@/core/text/dates'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, showSystemMessage} from '@/state/system-message'
import {isValidOffset} from './is-valid-offset'

export const useStartCarePlan = () => {
  const dispatch = useDispatch<Dispatch>()
  const close = useCloseModal()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  // Another patient may be opened before it is shared.
  const [individualId] = useState(contact?.id ?? '')
  const attempt = useAttempt({individualId})
  const [template, setTemplate] = useState<SchedulingTemplate>()
  const [days, setDays] = useState<string>()
  const [date, setDate] = useState<Date | undefined>(() => new Date())
  const [isSharing, runOnce] = useBusy()
  const start = useOneWish(startCarePlan, withdrawCarePlan)

  const {choices, load} = useChoices(
    useCallback(async () => {
      const running = await getCarePlans({organizationId, individualId})
      const runningIds = running.map(({templateId}) => templateId)
      return (await getTemplates(organizationId)).filter(({id}) => !runningIds.includes(id))
    }, [organizationId, individualId]),
  )

  const choose = (chosen?: SchedulingTemplate) => {
    setTemplate(chosen)
    setDays(undefined)
    setDate(new Date())
  }

  /** Anew, without what a colleague has started meanwhile. */
  const backToList = () => {
    choose()
    load()
  }

  const hasDate = template?.templateType === 'CUSTOM_DATE'
  const hasDays = !hasDate && template?.offsetAllowed
  const isWrong = Boolean(
    template && hasDays && days !== undefined && !isValidOffset(days, template),
  )
  const canShare = !isWrong && !(hasDate && !date) && !isSharing

  const share = async () => {
    if (!template || !canShare) return
    const starting = async () => {
      const dispatchHere = onlyHere(dispatch)
      const plan = {
        organizationId,
        individualId,
        templateId: template.id,
        // Without a word about it, the plan begins at its beginning.
        offset: hasDays ? days : undefined,
        customDate: hasDate && date ? formatDate(date, DATE_FORMAT_DMY) : undefined,
      }
      await start(plan).catch(error => {
        if (isConflict(error)) backToList()
        throw error
      })
      close()
      dispatchHere(
        showSystemMessage(aboutPatient(SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS, individualId)),
      )
    }
    await attempt(SYSTEM_MESSAGE_START_CARE_PLAN_ERROR, starting, {title: template.title})
  }

  return {
    individualId,
    choices,
    load,
    template,
    choose,
    hasDate,
    date,
    onChangeDate: (text?: string) => setDate(parseDate(text)),
    hasDays,
    days: days ?? '0',
    setDays,
    isWrong,
    canShare,
    isSharing,
    share: () => runOnce(share),
  }
}
