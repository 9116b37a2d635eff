import {useState} from 'react'
import type {TextInputKeyPressEvent} from 'react-native'
import {useSelector, useStore} from 'react-redux'

import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {usePhoneNumberInput} from '@/components/form-view/usePhoneNumberInput'
import {SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import {openContactList} from '@/navigation/open-tab'
import {REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {changeCurrentContact, changeNewContact, selectContacts} from '@/state/contacts'
import {selectOrganization} from '@/state/organization'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {useNinInput} from './useNinInput'

export const useAddIndividualPhone = (navigation: Navigation) => {
  const {dispatch, getState} = useStore() as AppStore
  const organization = useSelector(selectOrganization)
  const {parsedPhoneNumber, isValidPhoneNumber, ...phoneNumberInput} = usePhoneNumberInput()
  const {parsedNinNumber, ...ninInput} = useNinInput()
  const [firstName, setFirstName] = useState('')
  const [lastName, setLastName] = useState('')
  const [tags, setTags] = useState<string[]>([])
  const [lastTag, setLastTag] = useState('')

  const onAddButtonPress = () => {
    const phoneNumber = parsedPhoneNumber?.number
    if (!phoneNumber || !sessionHolder.getOrganizationId()) return
    const isPatientAlready = selectContacts(getState()).some(
      contact =>
        contact.phoneNumber === phoneNumber || (parsedNinNumber && contact.nin === parsedNinNumber),
    )
    if (isPatientAlready) {
      openContactList(navigation, 'inbox')
      dispatch(showSystemMessage(SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS))
      return
    }
    dispatch(changeCurrentContact(null))
    dispatch(
      changeNewContact({
        phoneNumber,
        nin: parsedNinNumber,
        firstName: firstName.trim(),
        lastName: lastName.trim(),
        tags: lastTag && !tags.includes(lastTag) ? [...tags, lastTag] : tags,
        invited: false,
        sendWelcomeSms: false,
      }),
    )
    navigation.navigate(REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE, {variant: 'chat'})
  }

  return {
    ...phoneNumberInput,
    ...ninInput,
    organization,
    shouldShowNin: organization.countryCode?.toLowerCase() === 'se',
    ninError: ninInput.ninNumber !== '' && !parsedNinNumber,
    firstName,
    lastName,
    isAddDisabled: !isValidPhoneNumber,
    onChangeFirstName: setFirstName,
    onChangeLastName: setLastName,
    onChangeTags: setTags,
    onChangeLastTag: setLastTag,
    onKeyPress: (event: TextInputKeyPressEvent) =>
      submitOnEnterKey(event, onAddButtonPress, isValidPhoneNumber),
    onCloseButtonPress: () => safelyGoBack(navigation),
    onAddButtonPress,
  }
}
