/*
 * Lists the people assigned to the patient, below a row that opens the editing of that choice.
 * Each one is looked up by id among the representatives in the store, and the assigned entry
 * itself is shown where there is no match.
 */
import UserPen from 'lucide-react-native/icons/user-pen'
import {View} from 'react-native'
import {useSelector} from 'react-redux'

import {ContactItem} from '@/components/contacts'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {selectRepresentatives} from '@/state/representatives'
import {AddContactItem} from '../AddContactItem'
import {ContactInfoSection} from './ContactInfoSection'
import {PatientInfoStyle as styles} from './PatientInfoStyle'

interface Props {
  contact: Contact
  onEdit: () => void
}

/** Who looks after the patient. */
export function AssignedColleagues({contact: {assignedReps = []}, onEdit}: Props) {
  const translate = useTranslate()
  // May be without some of the assigned people, or empty. The lines still appear then, since their
  // number and order come from the contact and not from this list.
  const colleagues = useSelector(selectRepresentatives)
  return (
    <ContactInfoSection sectionName={translate('CONTACT_INFO_ASSIGNED_TO')}>
      <AddContactItem
        icon={UserPen}
        label={translate('CONTACT_INFO_ASSIGN_EDIT')}
        handlePress={onEdit}
      />
      {assignedReps.map(assigned => (
        <View key={assigned.id} style={styles.line}>
          {/* The conversation knows no more than their names. */}
          <ContactItem
            contact={colleagues.find(({id}) => id === assigned.id) ?? (assigned as Contact)}
          />
        </View>
      ))}
    </ContactInfoSection>
  )
}
