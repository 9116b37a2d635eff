/*
 * Holds the rows for patients in three states: signed in, invited, and not yet invited. Each
 * passes contact and handlePress on to a shared item, which handles the layout and the press, and
 * adds only its own label. RowProps is imported as a type, so the circle with ContactRow is gone
 * at run time.
 */
import {View} from 'react-native'
import {useSelector} from 'react-redux'

import {
  ContactItem,
  ContactItemWithMessageInfo,
  ContactItemStyle as styles,
} from '@/components/contacts'
import {toTimeStampLabel} from '@/components/contacts/to-time-stamp-label'
import {SensitiveText} from '@/components/SensitiveText'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {selectIsMarkChatResolvedEnabled} from '@/state/organization'
import type {RowProps} from './ContactRow'

export function ContactItemSignedIn(props: RowProps) {
  // Read here because of these three rows only this one needs the setting.
  const isMarkChatResolvedEnabled = useSelector(selectIsMarkChatResolvedEnabled)
  return <ContactItemWithMessageInfo {...props} {...{isMarkChatResolvedEnabled}} />
}

/** Invited, but not here yet. */
export function ContactItemPending({contact, handlePress}: RowProps) {
  const translate = useTranslate()
  const {AttentionColor} = useTheme()
  const {lastInviteSentAt} = contact
  // An invitation without a known time gives an empty text, so no label is made from a missing
  // date.
  const sent = lastInviteSentAt ? toTimeStampLabel(lastInviteSentAt, translate) : ''
  return (
    <ContactItem
      contact={contact}
      handlePress={handlePress}
      hidePending
      customLabel={`${translate('CONTACT_LIST_INVITE_SENT')} ${sent}`}
    >
      <View style={[styles.pendingLabelView, {backgroundColor: AttentionColor}]}>
        <SensitiveText style={styles.pendingLabel}>{translate('GENERIC_PENDING')}</SensitiveText>
      </View>
    </ContactItem>
  )
}

/**
 * The label looks like a button but has no press handler of its own. A press goes through the
 * item's handlePress, which for this row opens the ways to connect.
 */
export function ContactItemNotInvited({contact, handlePress}: RowProps) {
  const translate = useTranslate()
  const {LighterColor2, PrimaryColor} = useTheme()
  return (
    <ContactItem
      contact={contact}
      handlePress={handlePress}
      hidePending
      customLabel={translate('CONTACT_LIST_NOT_INVITED_YET')}
    >
      <View style={[styles.connectLabelView, {backgroundColor: LighterColor2}]}>
        <SensitiveText style={[styles.connectButton, {color: readableOnWhite(PrimaryColor)}]}>
          {translate('CONTACT_LIST_CONNECT')}
        </SensitiveText>
      </View>
    </ContactItem>
  )
}
