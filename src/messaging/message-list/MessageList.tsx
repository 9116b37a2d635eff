import {LegendList, type LegendListRef} from '@legendapp/list/react-native'
import {type Ref, useMemo} from 'react'
import {StyleSheet} from 'react-native'

import {useTranslate} from '@/core/translate'
import type {Conversation} from '@/messaging/conversation'
import {MessagesHistory} from '@/messaging/MessagesHistory'
import type {Message} from '@/state/records/message'
import {getDividerTitle} from './divider-title'
import {MessageListFooter} from './MessageListFooter'

interface Props {
  /** Newest first, and at least one. */
  messages: Message[]
  conversation: Conversation
  noMoreHistoricalMessages: boolean
  loadMore: () => void
  ref?: Ref<LegendListRef>
}

/** The messages, the newest at the bottom. Only those near the visible part are drawn. */
export function MessageList({
  messages,
  conversation,
  noMoreHistoricalMessages,
  loadMore,
  ref,
}: Props) {
  const translate = useTranslate()
  const oldestFirst = useMemo(() => [...messages].reverse(), [messages])
  const [oldest] = oldestFirst

  return (
    <LegendList
      ref={ref}
      data={oldestFirst}
      keyExtractor={({id}) => id}
      renderItem={({item, index}) => (
        <MessagesHistory
          message={item}
          conversation={conversation}
          dividerTitle={getDividerTitle(translate, item, oldestFirst[index - 1])}
        />
      )}
      ListHeaderComponent={
        oldest && (
          <MessageListFooter oldest={oldest} noMoreHistoricalMessages={noMoreHistoricalMessages} />
        )
      }
      onStartReached={noMoreHistoricalMessages ? undefined : loadMore}
      alignItemsAtEnd
      initialScrollAtEnd
      maintainScrollAtEnd
      maintainVisibleContentPosition
      recycleItems
      estimatedItemSize={90}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      style={styles.list}
    />
  )
}

const styles = StyleSheet.create({list: {flex: 1}})
