/*
 * Draws one person of a list, with processContact deciding the contents and RowGround taking care
 * of press, hover and layout. The contact and the two options about representatives go in first,
 * and the finished row comes back with its texts and flags. The other hide options are applied
 * here, on top of those flags, so they can remove a part but never bring one back.
 */
import type {ReactNode} from 'react'
import {type StyleProp, type TextStyle, View} from 'react-native'

import person from '@/_assets/images/person.svg'
import {Initials} from '@/components/pictures/Initials'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {ContactItemStyle as styles} from './ContactItemStyle'
import {processContact} from './process-contact'
import {RowGround} from './RowGround'

export interface ContactDisplayOptions {
  hideAssignedReps?: boolean
  hideAvatar?: boolean
  hidePhoneNumber?: boolean
  /** Where something else in the row says that the patient has not signed in yet. */
  hidePending?: boolean
  /** Stands in the place of a patient's representatives. */
  customLabel?: string
}

interface Props extends ContactDisplayOptions {
  contact: Contact
  /** Without it the row only informs. */
  handlePress?: (contact: Contact) => void
  /**
   * Takes the place of the usual name style as a whole, so font, colour and shrinking must come
   * with it.
   */
  nameStyle?: StyleProp<TextStyle>
  /** Makes the whole row a checkbox. */
  checked?: boolean
  /** The row's end. */
  children?: ReactNode
}

/** A person in a list. */
export function ContactItem({
  contact,
  handlePress,
  nameStyle = styles.name,
  checked,
  children,
  hideAssignedReps,
  hideAvatar = false,
  hidePhoneNumber = false,
  hidePending = false,
  customLabel,
}: Props) {
  const translate = useTranslate()
  // Must run for each drawing, since the label, the names and the pending flag all follow from the
  // contact and the language.
  const row = processContact(contact, translate, hideAssignedReps, customLabel)

  // The role is spread only for a checkbox, because RowGround lets these props override its own:
  // an undefined role would wipe out its "button". In the same way onPress stays undefined without
  // a handler, as RowGround disables the row by its absence; a wrapper that does nothing would
  // make it look pressable.
  return (
    <RowGround
      {...(checked !== undefined && {role: 'checkbox', 'aria-checked': checked})}
      onPress={handlePress && (() => handlePress(contact))}
      style={row.isIndividual ? styles.contentIndividual : styles.contentRepresentative}
    >
      {!hideAvatar &&
        (row.isIndividual ? (
          <Initials text={row.contactInitials} />
        ) : (
          <Picture source={person} style={styles.picture} />
        ))}
      <View style={styles.textContainer}>
        <View style={styles.nameContainer}>
          <SensitiveText numberOfLines={1} style={nameStyle}>
            {row.contactName}
          </SensitiveText>
          {row.isPending && !hidePending && (
            <SensitiveText style={styles.pending}>({translate('GENERIC_PENDING')})</SensitiveText>
          )}
        </View>
        {row.showNinOrPhoneNumber && !hidePhoneNumber && (
          <SensitiveText style={styles.nin}>{row.ninOrPhoneNumber}</SensitiveText>
        )}
        {row.assignedRepsComponent}
      </View>
      {children}
    </RowGround>
  )
}
