/*
 * Draws a confirmation as a bubble with a quotation mark, a headline that names a representative
 * and a date, and the confirmed text below. The headline is built from the message's `meta`, the
 * text by `MessageText`, and `ReadReceipt` wraps the whole as it does for other kinds of bubble.
 */
import Quote from 'lucide-react-native/icons/quote'
import {StyleSheet, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {SensitiveText} from '@/components/SensitiveText'
import {DATE_FORMAT_YMD, formatDate} from '@/core/text/dates'
import {formatToFullName} from '@/core/text/person-names'
import {SmallText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import type {BubbleProps} from '../bubble-props'
import {BubbleStyle, useBubbleColours} from '../bubble-style'
import {MessageText} from './MessageText'
import {hasReadReceipt, ReadReceipt} from './ReadReceipt'

/** A patient's confirmation, which quotes what was confirmed. */
export function ConfirmationBubble(props: BubbleProps) {
  const translate = useTranslate()
  const {backgroundColor, color} = useBubbleColours(props)
  const {message, isFirstPerson} = props
  // `meta` may be missing; all three values are then undefined. Hence the check on the date in the
  // headline, which becomes an empty text instead of going to `formatDate` without a value.
  const {
    readReceiptRepresentativeFirstName: firstName,
    readReceiptRepresentativeLastName: lastName,
    originalCreatedAt,
  } = message.meta ?? {}

  // `reply={undefined}` has to follow the spread props, or the `reply` among them would win and
  // the quoted links could answer again.
  return (
    <ReadReceipt {...props}>
      <View
        style={[
          BubbleStyle.bubble,
          isFirstPerson ? BubbleStyle.own : BubbleStyle.other,
          hasReadReceipt(message) && BubbleStyle.joined,
          styles.bubble,
          {backgroundColor},
        ]}
      >
        <Icon of={Quote} aria-hidden style={BubbleStyle.icon} size={20} color={color} />
        <View style={styles.quote}>
          <SensitiveText style={[styles.head, {color}]}>
            {translate('READ_RECEIPT_CONFIRMATION', {
              fullName: formatToFullName(firstName, lastName),
              date: originalCreatedAt ? formatDate(originalCreatedAt, DATE_FORMAT_YMD) : '',
            })}
          </SensitiveText>
          {/* It quotes what was asked: a reply that is ready there has had its turn. */}
          <MessageText {...props} reply={undefined} />
        </View>
      </View>
    </ReadReceipt>
  )
}

/**
 * The quote may shrink while the icon may not, so long text wraps inside the bubble instead of
 * pushing past its edge or squeezing the icon.
 */
const styles = StyleSheet.create({
  bubble: {flexDirection: 'row', gap: 8},
  quote: {flexShrink: 1, gap: 4},
  head: SmallText,
})
