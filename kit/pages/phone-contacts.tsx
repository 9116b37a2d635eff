/*
 * Shows the import of phone contacts in a full-height panel, with a made-up address book in place
 * of the device's. The same converted list feeds the reader function and, in part, the store, so
 * one person is both in the phone and already a contact.
 */
import {useEffect} from 'react'
import {useDispatch} from 'react-redux'
import {ActionModalPanel} from '@/app/action-modals/ActionModalPanel'
import {convertContactsFromPhone} from '@/backend/contacts/convert-phone-contact'
import {ImportContacts} from '@/contacts/add-patients/ImportContacts'
import {noOps} from '@/core/async/do-nothing'
import type {Navigation} from '@/navigation/types'
import {contactsSuccess} from '@/state/contacts'

const names = [
  ...['Hanna Virtanen', 'Johan Sand', 'Ana Costa', 'Anders Holm', 'Annika Ek', 'Dan Olsen'],
  ...['Anna-Karin Wallenberg Söderström', 'Ivana Petrović', 'Susanne Dahl', 'Bo Alm', 'Ida Ek'],
]
/** Only phones have an address book: this one stands in for it. */
const addressBook = convertContactsFromPhone(
  names.map((name, index) => {
    // Everything after the first space is the last name: "Anna-Karin Wallenberg Söderström" splits
    // into "Anna-Karin" and "Wallenberg Söderström".
    const [firstName, ...lastName] = name.split(' ')
    // Adding the index keeps the numbers distinct: the eleven names get 070 174 0600 to 070 174
    // 0610.
    const number = `070 174 0${String(600 + index)}`
    return {firstName, lastName: lastName.join(' '), phoneNumbers: [{number}]}
  }),
  'SE',
)

export default function PhoneContactsPage() {
  const dispatch = useDispatch()
  useEffect(() => {
    // The slice holds a single entry, the one at index 2.
    dispatch(contactsSuccess(addressBook.slice(2, 3)))
  }, [dispatch])
  return (
    <ActionModalPanel params={{forceFullHeight: true, noContentPadding: true}} onClose={noOps}>
      <ImportContacts
        navigation={{} as Navigation}
        addToMeeting={false}
        contactsAdded={noOps}
        onResponse={noOps}
        readContacts={async () => addressBook}
      />
    </ActionModalPanel>
  )
}
