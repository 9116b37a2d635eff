import type {Ref} from 'react'
import {Text, type TextProps} from 'react-native'

import {notePress} from './controls/double-press'

interface Props extends TextProps {
  ref?: Ref<Text>
}

/** A text that recordings of the browser session mask: names, numbers and whatever else concerns a person. */
export const SensitiveText = ({onPress, ...props}: Props) => (
  <Text
    role={onPress ? 'link' : undefined}
    {...props}
    // Whoever double-clicks a link wants one page, or one answer sent.
    onPress={onPress && (event => notePress('text', event.nativeEvent).isSecond || onPress(event))}
    onKeyDown={onPress && (event => event.key === 'Enter' && onPress(event as never))}
    dataSet={{recordingSensitive: 'true'}}
  />
)
