import {useCallback, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {isConflict} from '@/api-clients/refusal'
import type {SchedulingTemplate} from '@/api-clients/scheduling'
import {getCarePlans, getTemplates, startCarePlan} from '@/backend/care/scheduling'
import {useChoices} from '@/care/choices/useChoices'
import {useCloseModal} from '@/components/Modal'
import {useForm} from '@/components/useForm'
import {
  SYSTEM_MESSAGE_START_CARE_PLAN_ERROR,
  SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS,
} from '@/core/settings/system-message-keys'
import {DATE_FORMAT_DMY, DATE_FORMAT_YMD, formatDate, parseDate} from '@/core/text/dates'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, showSystemMessage} from '@/state/system-message'
import {isValidOffset} from './is-valid-offset'

interface Words {
  templateId: string
  /** Into the plan, as typed. */
  days?: string
  /** Empty while the field holds none. */
  date: string
}
const newWords = (templateId = ''): Words => ({
  templateId,
  date: formatDate(new Date(), DATE_FORMAT_YMD),
})

export const useStartCarePlan = () => {
  const dispatch = useDispatch<Dispatch>()
  const close = useCloseModal()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  // Another patient may be opened before it is shared.
  const [individualId] = useState(contact?.id ?? '')
  const [empty] = useState(newWords)
  const [title, setTitle] = useState('')

  const {choices, load} = useChoices(
    useCallback(async () => {
      const running = await getCarePlans({organizationId, individualId})
      const runningIds = running.map(({templateId}) => templateId)
      return (await getTemplates(organizationId)).filter(({id}) => !runningIds.includes(id))
    }, [organizationId, individualId]),
  )

  const {words, write, isBusy, submit} = useForm({
    what: 'care plan',
    individualId,
    initial: empty,
    failureKey: SYSTEM_MESSAGE_START_CARE_PLAN_ERROR,
    facts: {title},
    async send({templateId, days, date}, wish) {
      const plan = {
        organizationId,
        individualId,
        templateId,
        // Without a word about it, the plan begins at its beginning.
        offset: hasDays ? days : undefined,
        customDate: hasDate ? formatDate(date, DATE_FORMAT_DMY) : undefined,
      }
      await startCarePlan(plan, wish).catch(error => {
        if (isConflict(error)) {
          // Anew, without what a colleague has started meanwhile.
          choose()
          load()
        }
        throw error
      })
    },
    onDone() {
      close()
      dispatch(
        showSystemMessage(aboutPatient(SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS, individualId)),
      )
    },
  })
  const {templateId, days, date} = words
  const template =
    choices.status === 'loaded' ? choices.items.find(({id}) => id === templateId) : undefined
  const choose = (chosen?: SchedulingTemplate) => {
    write(newWords(chosen?.id))
    if (chosen) setTitle(chosen.title)
  }

  const hasDate = template?.templateType === 'CUSTOM_DATE'
  const hasDays = !hasDate && template?.offsetAllowed
  const isWrong = Boolean(
    template && hasDays && days !== undefined && !isValidOffset(days, template),
  )

  return {
    individualId,
    choices,
    load,
    template,
    choose,
    hasDate,
    date: parseDate(date),
    onChangeDate: (text = '') => write({...words, date: text}),
    hasDays,
    days: days ?? '0',
    setDays: (text: string) => write({...words, days: text}),
    isWrong,
    canShare: !isWrong && !(hasDate && !date) && !isBusy,
    isSharing: isBusy,
    share: submit,
  }
}
