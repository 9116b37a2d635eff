/*
 * Draws a patient's row with the time of the latest message and a badge at its end. ContactItem
 * draws the person and takes the press, and the column made here is handed to it as children. One
 * count rules both parts: above 0 it brings the badge, and at 0 it makes the date lighter.
 */
import {View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'
import {textOn} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {ContactItem} from './ContactItem'
import {ContactItemStyle as styles} from './ContactItemStyle'
import {getBadgeUnreadCount} from './get-badge-unread-count'
import {toTimeStampLabel} from './to-time-stamp-label'

interface Props {
  contact: Contact
  handlePress: (contact: Contact) => void
  /** Whether the workspace marks conversations as resolved. */
  isMarkChatResolvedEnabled: boolean
}

/** A patient in the representative's inbox. */
export function ContactItemWithMessageInfo({
  contact,
  handlePress,
  isMarkChatResolvedEnabled,
}: Props) {
  const translate = useTranslate()
  // A contact that doesn't say whose it is counts as somebody else's.
  const {latestMessageTime, assignedToCurrentRep = false} = contact
  // Not just the unread messages: where resolving is enabled, an unresolved chat with none of them
  // still counts 1 and so gets a badge.
  const count = getBadgeUnreadCount(contact, isMarkChatResolvedEnabled)

  return (
    <ContactItem contact={contact} handlePress={handlePress}>
      <View style={styles.messageContainer}>
        {latestMessageTime && (
          <SensitiveText style={[styles.date, count === 0 && styles.dateNoBadge]}>
            {toTimeStampLabel(latestMessageTime, translate)}
          </SensitiveText>
        )}
        {count > 0 && <UnreadBadge count={count} isMine={assignedToCurrentRep} />}
      </View>
    </ContactItem>
  )
}

/**
 * The colour tells whose patient it is. Screen readers get the count as one labelled image, not as
 * a bare number.
 */
function UnreadBadge({count, isMine}: {count: number; isMine: boolean}) {
  const translate = useTranslate()
  const {SecondaryColor, LighterColor2} = useTheme()
  const ground = isMine ? SecondaryColor : LighterColor2
  // 99 is still written out, and 100 becomes "99+", in smaller type because the badge is only 20
  // high. For the same reason its text doesn't grow with the system's font size.
  const label = count > 99 ? '99+' : `${count}`
  return (
    <View
      role="img"
      aria-label={translate('GENERIC_UNREAD_COUNT', {count: label})}
      style={[styles.messageBadge, {backgroundColor: ground, borderColor: ground}]}
    >
      <SensitiveText
        maxFontSizeMultiplier={1}
        style={[
          styles.messageBadgeNumber,
          count > 99 && styles.messageBadgeNumber100,
          {color: isMine ? textOn(SecondaryColor) : DravonelBlack},
        ]}
      >
        {label}
      </SensitiveText>
    </View>
  )
}
