/*
 * Lets one of the clinic's care plans be chosen and started for a patient, on a custom date or
 * some days into the plan. The loaded choices and the form's words together give the chosen
 * template, the fields it needs and whether they are valid. Sharing turns the words into a
 * request. Success is told through the store and not through this hook's state, and a conflict
 * leads back to a freshly loaded list.
 */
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
import {aboutPatient, hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {isValidOffset} from './is-valid-offset'

interface Words {
  templateId?: string
  title?: string
  /** On which day of the plan to begin, as typed. On its first when nothing is. */
  days?: string
  /**
   * Stored along with the choice, so that the date to send follows from the words alone.
   */
  hasDate?: boolean
  /** The present day until another is typed. Empty while the field holds none. */
  date?: string
}
const nothing: Words = {}

/**
 * The present day stands in for an undefined date but not for an empty one: with hasDate set, no
 * date gives today and '' stays ''. Without hasDate the result is undefined, whatever was typed.
 */
const dateOf = ({hasDate, date = formatDate(new Date(), DATE_FORMAT_YMD)}: Words) =>
  hasDate ? date : undefined

export const useStartCarePlan = () => {
  const dispatch = useDispatch<Dispatch>()
  const close = useCloseModal()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  // Another patient may be opened before it is shared.
  const [individualId] = useState(contact?.id ?? '')

  const {choices, load} = useChoices(
    useCallback(async () => {
      // Plans the patient already has are left out of the list by their template ids.
      const running = await getCarePlans({organizationId, individualId})
      const runningIds = running.map(({templateId}) => templateId)
      return (await getTemplates(organizationId)).filter(({id}) => !runningIds.includes(id))
    }, [organizationId, individualId]),
  )

  const {words, write, isBusy, submit} = useForm({
    what: 'care plan',
    individualId,
    initial: nothing,
    failureKey: SYSTEM_MESSAGE_START_CARE_PLAN_ERROR,
    facts: ({title}) => ({title}),
    async send(words, wish) {
      // The offset goes out as typed, and stays undefined when the field was not touched.
      const {templateId = '', days: offset} = words
      const date = dateOf(words)
      const customDate = date && formatDate(date, DATE_FORMAT_DMY)
      const plan = {organizationId, individualId, templateId, offset, customDate}
      // On a conflict, choose() hides the failure banner first and the error is thrown on
      // afterwards, so hiding cannot wipe out what the form makes of the failure. Throwing also
      // skips the success message below.
      await startCarePlan(plan, wish).catch(error => {
        if (isConflict(error)) {
          // Anew, without what a colleague has started meanwhile.
          choose()
          load()
        }
        throw error
      })
      // Also when the sheet has been closed meanwhile.
      dispatch(
        showSystemMessage(aboutPatient(SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS, individualId)),
      )
    },
    onDone: close,
  })
  const {templateId, hasDate, days} = words
  const date = dateOf(words)
  const template =
    choices.status === 'loaded' ? choices.items.find(({id}) => id === templateId) : undefined
  const choose = (chosen?: SchedulingTemplate) => {
    // The last failure was another plan's.
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_START_CARE_PLAN_ERROR))
    write({
      templateId: chosen?.id,
      title: chosen?.title,
      hasDate: chosen?.templateType === 'CUSTOM_DATE',
    })
  }

  // A plan that starts on a custom date is not asked for days, even if it allows an offset.
  const hasDays = !hasDate && template?.offsetAllowed
  // Untouched days are not wrong, but an emptied field is: '' fails the pattern in isValidOffset.
  // With bounds of -7 and 30, '31' is wrong as well.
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
    // A change without a text is stored as '', which keeps canShare false until a date is given.
    onChangeDate: (text = '') => write({...words, date: text}),
    hasDays,
    days: days ?? '0',
    // The other words are spread in, so that the chosen plan is kept while typing.
    setDays: (text: string) => write({...words, days: text}),
    isWrong,
    canShare: !isWrong && date !== '' && !isBusy,
    isSharing: isBusy,
    share: submit,
  }
}
