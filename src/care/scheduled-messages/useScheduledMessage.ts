import {useState} from 'react'
import {useSelector} from 'react-redux'
import type {ScheduledMessage} from '@/api-clients/scheduling'
import {useEditedText} from '@/components/useEditedText'
import {useOldDraft} from '@/components/useOldDraft'
import {assertNonNull} from '@/core/assert'
import {formatTimeAsUTC, parseDate} from '@/core/text/dates'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganization} from '@/state/organization'
import {selectRepresentative} from '@/state/representative'

/** Only what was changed. */
interface Options {
  time?: string
  readConfirmationRequired?: boolean
}

/** What a scheduled message is made of, as it is typed. */
export const useScheduledMessage = (stored?: ScheduledMessage) => {
  const contact = useSelector(selectCurrentContact)
  const {id: organizationId = ''} = useSelector(selectOrganization)
  const representative = useSelector(selectRepresentative)
  // Another patient may be opened before it is saved.
  const [individualId] = useState(stored?.individualId ?? contact?.id ?? '')
  const about = stored?.scheduleId ?? individualId
  const draft = useEditedText({what: 'scheduled message', about}, stored?.message)
  const message = draft.text
  // Kept like the text: "Take one at 21:15" must not come back with the time of before.
  const [options, setOptions, forgetOptions] = useOldDraft<Options>(
    {what: 'options of a scheduled message', about},
    {},
  )
  const {readConfirmationRequired = stored?.readConfirmationRequired ?? false} = options
  const storedDate = parseDate(stored?.scheduledTimestamp)
  const [opened] = useState(() => new Date())
  // Without a date while the field holds none.
  const [chosen, setChosen] = useState(options.time ? {date: parseDate(options.time)} : undefined)
  const date = chosen ? chosen.date : (storedDate ?? opened)
  const canSave = () =>
    message.trim() !== '' && date !== undefined && date > new Date() && individualId !== ''

  return {
    isChanged:
      draft.isChanged ||
      date?.getTime() !== storedDate?.getTime() ||
      readConfirmationRequired !== stored?.readConfirmationRequired,
    individualId,
    storedTime: stored?.scheduledTimestamp,
    date,
    onChangeDate: (time?: string) => {
      setChosen({date: parseDate(time)})
      setOptions({...options, time})
    },
    message,
    setMessage: draft.change,
    forgetDraft: () => {
      draft.forget()
      forgetOptions()
    },
    readConfirmationRequired,
    setReadConfirmation: (isOn: boolean) =>
      setOptions({...options, readConfirmationRequired: isOn}),
    /** Time goes on while the form is open. */
    canSave,
    toRecord: () => ({
      organizationId,
      individualId,
      representativeId: representative?.id ?? '',
      message,
      readConfirmationRequired,
      scheduledTimestamp: formatTimeAsUTC(assertNonNull(date)),
    }),
  }
}
