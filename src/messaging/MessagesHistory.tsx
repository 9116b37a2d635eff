/*
 * Stacks an optional day title and one message in a padded row. The error boundary surrounds the
 * message alone, so one that can't be drawn becomes a BrokenBubble with a retry while its title
 * stays. Its key is the message's id: a row that is given another message starts without the
 * earlier error.
 */
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'

import {ErrorBoundary} from '@/components/loading/ErrorBoundary'
import type {Message} from '@/state/records/message'
import {BrokenBubble} from './bubbles/BrokenBubble'
import type {Conversation} from './conversation'
import {MessageBubble} from './MessageBubble'
import {MessageDivider} from './MessageDivider'

interface Props {
  message: Message
  /**
   * Keep the same object between renders: memo compares by identity, and a new one draws every row
   * again.
   */
  conversation: Conversation
  /** The day, above its first message. */
  dividerTitle?: string
}

/** One row of a conversation. */
export const MessagesHistory = memo(({message, conversation, dividerTitle}: Props) => (
  <View style={styles.row}>
    {dividerTitle ? <MessageDivider dividerTitle={dividerTitle} /> : null}
    <ErrorBoundary key={message.id} renderError={retry => <BrokenBubble retry={retry} />}>
      <MessageBubble message={message} conversation={conversation} />
    </ErrorBoundary>
  </View>
))

const styles = StyleSheet.create({row: {paddingVertical: 5, paddingHorizontal: 13}})
