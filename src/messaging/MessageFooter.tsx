import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {toShortTimeString} from '@/core/text/dates'
import {GraphiteGrey, RedStrong} from '@/core/theme/colors'
import {TinyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import type {Message} from '@/state/records/message'

interface Props {
  message: Message
  author?: string
}

/** Who wrote, and when; or that it has not been sent. */
export function MessageFooter({message, author}: Props) {
  const translate = useTranslate()
  const {createdAt, failed} = message
  return (
    <View style={[styles.footer, failed && styles.own]}>
      {failed && (
        <SensitiveText style={[styles.text, styles.failed]}>
          {translate('GENERIC_ERROR_TAP_TO_RESEND')}
        </SensitiveText>
      )}
      {author && <SensitiveText style={styles.text}>{author}</SensitiveText>}
      {!failed && <SensitiveText style={styles.text}>{toShortTimeString(createdAt)}</SensitiveText>}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, marginTop: 4, marginHorizontal: 4},
  /** Below the bubble's corner, also on a second line. */
  own: {justifyContent: 'flex-end'},
  text: {...TinyText, color: GraphiteGrey},
  failed: {fontFamily: 'opensans-semibold', color: RedStrong},
})
