import type {ReactElement} from 'react'
import {Text} from 'react-native'

import {formatFullNin} from '@/core/text/nin'
import {getContactName} from '@/core/text/person-names'
import type {Translate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {ContactItemStyle as styles} from './ContactItemStyle'
import {RepresentativesSummary} from './RepresentativesSummary'

/** What a contact's row shows. */
export const processContact = (
  contact: Contact,
  translate: Translate,
  hideAssignedReps = false,
  customLabel?: string,
) => {
  const {type, nin, phoneNumber, signedIn, assignedReps} = contact
  const isIndividual = type === 'individual'
  const {initials, fullName} = getContactName({...contact, translate})
  const ninOrPhoneNumber = isIndividual && nin ? formatFullNin(nin) : phoneNumber

  let assignedRepsComponent: ReactElement | undefined
  if (isIndividual && customLabel) {
    assignedRepsComponent = <Text style={styles.customLabel}>{customLabel}</Text>
  } else if (isIndividual && !hideAssignedReps) {
    assignedRepsComponent = (
      <RepresentativesSummary translate={translate} assignedReps={assignedReps} />
    )
  }

  return {
    isIndividual,
    isPending: isIndividual && signedIn === false,
    ninOrPhoneNumber,
    showNinOrPhoneNumber: Boolean(ninOrPhoneNumber),
    assignedRepsComponent,
    contactInitials: initials,
    contactName: fullName,
  }
}
