/*
 * Keeps what is typed about a guest and, on submit, writes the guest into the appointment beneath
 * and goes back. The number's parsing and validity come from usePhoneNumberInput, and only a valid
 * number enables the button.
 */
import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {convertContactFromPhone} from '@/backend/contacts/convert-phone-contact'
import {type Appointment, addGuests, findParticipants} from '@/backend/meetings/appointment'
import {usePhoneNumberInput} from '@/components/form-view/usePhoneNumberInput'
import {MAX_MEETING_PARTICIPANTS_COUNT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {selectContacts} from '@/state/contacts'
import type {FormBeneath} from '@/state/form-beneath'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export interface Props extends ScreenProps {
  form: FormBeneath<Appointment>
}

export const useAddByPhoneNumber = ({navigation, form}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const contacts = useSelector(selectContacts)
  const input = usePhoneNumberInput()
  const [firstName, onChangeFirstName] = useState('')
  const [lastName, onChangeLastName] = useState('')

  const onSubmit = () => {
    const {words: appointment} = form
    const number = input.parsedPhoneNumber?.number ?? ''
    // Compares parsed numbers, so a different way of typing the same one still counts as chosen.
    const isChosen = findParticipants(appointment, contacts).some(
      ({phoneNumber}) => phoneNumber === number,
    )
    // Only a new guest needs a free place. In a full appointment, a number that is already in it
    // passes and just leads back.
    if (!isChosen && appointment.participants.length >= MAX_MEETING_PARTICIPANTS_COUNT) {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED))
      return
    }
    const guest = convertContactFromPhone(firstName.trim(), lastName.trim(), '', number)
    // Somebody already chosen isn't added twice, and a name typed here is then dropped.
    if (!isChosen) form.write(addGuests(appointment, [guest]))
    safelyGoBack(navigation)
  }

  return {
    ...input,
    submitEnabled: input.isValidPhoneNumber,
    firstName,
    lastName,
    onChangeFirstName,
    onChangeLastName,
    onSubmit,
    // Leaves without writing, so the appointment stays as it was.
    onCancel: () => safelyGoBack(navigation),
  }
}
