import {View} from 'react-native'

import type {BubbleProps} from '../bubble-props'
import {BubbleStyle, useBubbleColours} from '../bubble-style'
import {MessageText} from './MessageText'
import {hasReadReceipt, ReadReceipt} from './ReadReceipt'

export function TextBubble(props: BubbleProps) {
  const {backgroundColor} = useBubbleColours(props)
  return (
    <ReadReceipt {...props}>
      <View
        style={[
          BubbleStyle.bubble,
          props.isFirstPerson ? BubbleStyle.own : BubbleStyle.other,
          hasReadReceipt(props.message) && BubbleStyle.joined,
          {backgroundColor},
        ]}
      >
        <MessageText {...props} />
      </View>
    </ReadReceipt>
  )
}
