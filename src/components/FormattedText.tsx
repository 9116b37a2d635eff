import type {StyleProp, TextStyle} from 'react-native'

import {SensitiveText} from './SensitiveText'

interface Props {
  /** Runs between `<name>` and `</name>` look and act as `formatMap` says for that name. */
  text: string
  formatMap?: Record<string, {style?: StyleProp<TextStyle>; onPress?: () => void}>
  style?: StyleProp<TextStyle>
}

const run = /<(\w+)>(.*?)<\/\1>/

export const FormattedText = ({text, formatMap = {}, style}: Props) => (
  <SensitiveText style={style}>
    {/* Splitting by a pattern with two groups gives plain text, name, run, plain text, and so on. */}
    {text.split(run).map((piece, index, pieces) => {
      if (index % 3 === 0) return piece
      if (index % 3 === 1) return null
      const format = formatMap[pieces[index - 1] ?? '']
      return format ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces are nothing but their order
        <SensitiveText key={index} {...format}>
          {piece}
        </SensitiveText>
      ) : (
        piece
      )
    })}
  </SensitiveText>
)
