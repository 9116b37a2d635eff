import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {convertContactFromPhone} from '@/backend/contacts/convert-phone-contact'
import {usePhoneNumberInput} from '@/components/form-view/usePhoneNumberInput'
import {MAX_MEETING_PARTICIPANTS_COUNT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {
  addGuestsManually,
  addParticipantsFromContacts,
  selectParticipantsFromContacts,
} from '@/state/meetings'
import {selectOrganization} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export const useAddByPhoneNumber = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const {countryCode} = useSelector(selectOrganization)
  const participants = useSelector(selectParticipantsFromContacts)
  const input = usePhoneNumberInput()
  const [firstName, onChangeFirstName] = useState('')
  const [lastName, onChangeLastName] = useState('')

  const addGuest = (phoneNumber: string) => {
    const names = [firstName.trim(), lastName.trim()] as const
    dispatch(addGuestsManually([{phoneNumber, firstName: names[0], lastName: names[1]}]))
    dispatch(
      addParticipantsFromContacts([convertContactFromPhone(...names, countryCode, phoneNumber)]),
    )
  }

  const onSubmit = () => {
    const phoneNumber = input.parsedPhoneNumber?.number ?? ''
    const isChosen = participants.some(participant => participant.phoneNumber === phoneNumber)
    if (!isChosen && participants.length >= MAX_MEETING_PARTICIPANTS_COUNT) {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED))
      return
    }
    if (!isChosen) addGuest(phoneNumber)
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
    onCancel: () => safelyGoBack(navigation),
  }
}
