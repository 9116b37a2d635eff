import {View} from 'react-native'

import {RowGround, ContactItemStyle as styles} from '@/components/contacts'
import {toTimeStampLabel} from '@/components/contacts/to-time-stamp-label'
import {Initials} from '@/components/pictures/Initials'
import {SensitiveText} from '@/components/SensitiveText'
import {nameToInitials, nameToTitleCase} from '@/core/text/person-names'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import type {Requester} from '@/state/records/contact'
import type {RowProps} from './ContactRow'

/** Somebody who asks to become a patient. */
export function ContactItemRequester({contact, handlePress}: RowProps) {
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  const {firstName, lastName, nin, phoneNumber, createdAt} = contact as Requester
  return (
    <RowGround
      onPress={() => handlePress(contact)}
      style={[styles.contentIndividual, styles.requesterContainer]}
    >
      <Initials text={nameToInitials(firstName, lastName)} />
      <View style={styles.textContainer}>
        <SensitiveText numberOfLines={1} style={styles.name}>
          {nameToTitleCase(firstName, lastName)}
        </SensitiveText>
        <SensitiveText style={styles.nin}>{nin || phoneNumber}</SensitiveText>
        <SensitiveText style={[styles.customLabel, {color: readableOnWhite(PrimaryColor)}]}>
          {translate('CONTACT_LIST_REQUEST')}
        </SensitiveText>
      </View>
      <SensitiveText style={[styles.date, styles.dateNoBadge]}>
        {toTimeStampLabel(createdAt, translate)}
      </SensitiveText>
    </RowGround>
  )
}
