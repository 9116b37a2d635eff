/*
 * Draws a grey bubble with an error text in italics, and calls the given `retry` when it is
 * pressed.
 */
import {StyleSheet} from 'react-native'

import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey, Grey} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {BubbleStyle} from '../bubble-style'

/** Stands for a message that can't be shown. */
export function BrokenBubble({retry}: {retry: () => void}) {
  // It gets no message, only `retry`, so whatever is wrong with the message can't keep this bubble
  // from being drawn.
  const translate = useTranslate()
  return (
    <Pressable onPress={retry} style={[BubbleStyle.bubble, styles.bubble]}>
      <SensitiveText style={[BubbleStyle.text, styles.text]}>
        {translate('SYSTEM_MESSAGE_TEMPLATE_DETAIL_ERROR')}
      </SensitiveText>
    </Pressable>
  )
}

/**
 * `flex-start` lets the bubble be as wide as its text instead of stretching over the row, up to
 * 84% of it.
 */
const styles = StyleSheet.create({
  bubble: {alignSelf: 'flex-start', maxWidth: '84%', backgroundColor: Grey},
  text: {fontFamily: 'opensans-italic', color: GraphiteGrey},
})
