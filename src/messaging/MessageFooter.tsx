/*
 * Draws the small line below a bubble from the state of the message and a name the caller has
 * already chosen. A failed message begins with the prompt to resend and leaves out the time, so
 * the two don't appear together. The parts stand side by side and wrap when the bubble is narrow.
 */
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {toShortTimeString} from '@/core/text/dates'
import {GraphiteGrey, RedStrong} from '@/core/theme/colors'
import {TinyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import type {Message} from '@/state/records/message'

interface Props {
  message: Message
  /**
   * Leave it out to show no name; the footer doesn't work out by itself whether one is needed.
   */
  author?: string
  isOwn: boolean
}

/** Who wrote, and when; or that it has not been sent. */
export function MessageFooter({message, author, isOwn}: Props) {
  const translate = useTranslate()
  const {createdAt, failed} = message
  // Goes as a nested array into the style of the error text, where styles.failed comes later and
  // so replaces the grey with red.
  const text = [styles.text, isOwn && styles.ownText]
  return (
    <View style={[styles.footer, isOwn && styles.own]}>
      {failed && (
        <SensitiveText style={[text, styles.failed]}>
          {translate('GENERIC_ERROR_TAP_TO_RESEND')}
        </SensitiveText>
      )}
      {author && <SensitiveText style={text}>{author}</SensitiveText>}
      {!failed && <SensitiveText style={text}>{toShortTimeString(createdAt)}</SensitiveText>}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, marginTop: 4, marginHorizontal: 4},
  /** Below the bubble's corner, also on a second line. */
  own: {justifyContent: 'flex-end'},
  text: {...TinyText, color: GraphiteGrey},
  ownText: {textAlign: 'right'},
  failed: {fontFamily: 'opensans-semibold', color: RedStrong},
})
