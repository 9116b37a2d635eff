/*
 * Draws one person of a list as a row: a picture or initials, the name, a number, the
 * representatives or a label, and whatever the caller puts at the end. The contact goes through
 * processContact first, which decides what is shown, and the hide options then only take parts
 * away. The caller's props also settle what the row is: a checkbox when checked is given, a button
 * when there is just a handler, and plain information otherwise.
 */
import type {ReactNode} from 'react'
import {Pressable, type StyleProp, type TextStyle, View} from 'react-native'

import person from '@/_assets/images/person.svg'
import {Initials} from '@/components/Initials'
import {Picture} from '@/components/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {ContactItemStyle as styles} from './ContactItemStyle'
import {processContact} from './process-contact'

export interface ContactDisplayOptions {
  hideAssignedReps?: boolean
  hideAvatar?: boolean
  hidePhoneNumber?: boolean
  /** Stands in the place of a patient's representatives. */
  customLabel?: string
}

interface Props extends ContactDisplayOptions {
  contact: Contact
  /** Without it the row only informs. */
  handlePress?: (contact: Contact) => void
  /**
   * Replaces the usual name style instead of adding to it, so it has to bring its own font and
   * colour.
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
  customLabel,
}: Props) {
  const translate = useTranslate()
  const row = processContact(contact, translate, hideAssignedReps, customLabel)
  // False counts too: it means a checkbox that is not ticked. Only undefined leaves the row a
  // button or plain.
  const isCheckbox = checked !== undefined
  // Pointer and space bar both end here, so they hand over the same contact. Without a handler it
  // does nothing.
  const press = () => handlePress?.(contact)

  return (
    <Pressable
      role={isCheckbox ? 'checkbox' : handlePress && 'button'}
      aria-checked={checked}
      disabled={!handlePress}
      onPress={press}
      onKeyDown={event => {
        // Browsers press a checkbox with the space bar, where others would scroll.
        if (!isCheckbox || event.key !== ' ') return
        // Keeps the page from scrolling while the space bar ticks the row.
        event.preventDefault()
        press()
      }}
      style={({hovered, pressed}) => [
        styles.contentContainer,
        row.isIndividual ? styles.contentIndividual : styles.contentRepresentative,
        handlePress && hovered && styles.hovered,
        pressed && styles.pressed,
      ]}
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
          {row.isPending && (
            <SensitiveText style={styles.pending}>({translate('GENERIC_PENDING')})</SensitiveText>
          )}
        </View>
        {row.showNinOrPhoneNumber && !hidePhoneNumber && (
          <SensitiveText style={styles.nin}>{row.ninOrPhoneNumber}</SensitiveText>
        )}
        {row.assignedRepsComponent}
      </View>
      {children}
    </Pressable>
  )
}
