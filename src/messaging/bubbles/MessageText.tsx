import {StyleSheet} from 'react-native'

import {MarkdownView} from '@/components/markdown/MarkdownView'
import {useMarkdownLinks} from '@/components/markdown/useMarkdownLinks'
import type {BubbleProps} from '../bubble-props'
import {useBubbleColours} from '../bubble-style'

/** What was written, with links that do no more than their author may make them do. */
export function MessageText({message, safeMode, reply, ...side}: BubbleProps) {
  const {color, linkColor} = useBubbleColours(side)
  const light = side.isFirstPerson
  const links = useMarkdownLinks({safeMode, reply, enableExternalLinkCopy: true, light})
  return (
    <MarkdownView textColor={color} linkColor={linkColor} styles={styles} {...links}>
      {message.text ?? ''}
    </MarkdownView>
  )
}

/** Its equal columns would be too narrow for their words if the bubble were no wider than those. */
const styles = StyleSheet.create({table: {width: 400, maxWidth: '100%'}})
