import {StyleSheet, View} from 'react-native'

import {Spinner} from '@/components/loading/Spinner'
import {dateToTitle} from '@/core/text/date-to-title'
import {MiddleGrey} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {MessageDivider} from '@/messaging/MessageDivider'
import type {Message} from '@/state/records/message'

interface Props {
  oldest: Message
  noMoreHistoricalMessages: boolean
}

/** Stands above the oldest message: its day, or the sign that older ones may follow. */
export function MessageListFooter({oldest, noMoreHistoricalMessages}: Props) {
  const translate = useTranslate()
  return (
    <View style={[styles.footer, noMoreHistoricalMessages && styles.atMessages]}>
      {noMoreHistoricalMessages ? (
        <MessageDivider dividerTitle={dateToTitle(oldest.createdAt, translate)} />
      ) : (
        <Spinner size="small" color={MiddleGrey} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  /** As high with either, so that the messages stay where they are. */
  footer: {alignItems: 'center', justifyContent: 'center', height: 62},
  atMessages: {justifyContent: 'flex-end'},
})
