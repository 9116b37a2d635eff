import {useState} from 'react'
import {useSelector} from 'react-redux'
import type {ScheduledMessage} from '@/api-clients/scheduling'
import {useEditedText} from '@/components/useEditedText'
import {assertNonNull} from '@/core/assert'
import {formatTimeAsUTC, parseDate} from '@/core/text/dates'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganization} from '@/state/organization'
import {selectRepresentative} from '@/state/representative'

/** What a scheduled message is made of, as it is typed. */
export const useScheduledMessage = (stored?: ScheduledMessage) => {
  const contact = useSelector(selectCurrentContact)
  const {id: organizationId = ''} = useSelector(selectOrganization)
  const representative = useSelector(selectRepresentative)
  // Another patient may be opened before it is saved.
  const [individualId] = useState(stored?.individualId ?? contact?.id ?? '')
  const [storedDate] = useState(() => parseDate(stored?.scheduledTimestamp) ?? new Date())
  const [date, setDate] = useState<Date | undefined>(storedDate)
  const draft = useEditedText(
    {what: 'scheduled message', about: stored?.scheduleId ?? individualId},
    stored?.message,
  )
  const message = draft.text
  const [readConfirmationRequired, setReadConfirmation] = useState(
    stored?.readConfirmationRequired ?? false,
  )
  const canSave = () =>
    message.trim() !== '' && date !== undefined && date > new Date() && individualId !== ''

  return {
    isChanged:
      draft.isChanged ||
      date?.getTime() !== storedDate.getTime() ||
      readConfirmationRequired !== stored?.readConfirmationRequired,
    individualId,
    date,
    onChangeDate: (text?: string) => setDate(parseDate(text)),
    message,
    setMessage: draft.change,
    forgetDraft: draft.forget,
    readConfirmationRequired,
    setReadConfirmation,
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
