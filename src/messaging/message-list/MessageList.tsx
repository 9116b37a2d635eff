import {LegendList, type LegendListRef} from '@legendapp/list/react-native'
import {useIsFocused} from '@react-navigation/native'
import {type ComponentProps, type RefObject, useEffect, useMemo, useRef} from 'react'
import {StyleSheet} from 'react-native'
import {useDispatch} from 'react-redux'

import type {Chat} from '@/backend/messaging/chats'
import {fetchMoreHistoricalMessages, unloadMessages} from '@/backend/messaging/load-messages'
import {listKeyboard} from '@/components/list-keyboard'
import {sortRows, useSortedRows} from '@/components/sort-rows'
import {ignoreError} from '@/core/async/do-nothing'
import {useInterval} from '@/core/async/useInterval'
import {isWeb} from '@/core/device/platform'
import {POLLING_INTERVAL_FALLBACK_MESSAGING} from '@/core/settings/constants'
import {useTranslate} from '@/core/translate'
import type {Conversation} from '@/messaging/conversation'
import {MessagesHistory} from '@/messaging/MessagesHistory'
import {useIsLow} from '@/navigation/useIsLow'
import type {Message} from '@/state/records/message'
import type {Dispatch} from '@/state/store/store-access'
import {ArrivalNotice} from './ArrivalNotice'
import {getDividerTitle} from './divider-title'
import {findOldestToKeep} from './find-oldest-to-keep'
import {MessageListFooter} from './MessageListFooter'
import {scrollToNewest} from './scroll-to-newest'

interface Props {
  chat: Chat
  conversation: Conversation
  /** Newest first, and at least one. */
  messages: Message[]
  noMoreHistoricalMessages: boolean
  ref: RefObject<LegendListRef | null>
}

const timeToOpen = 2_000

type OnViewableItemsChanged = ComponentProps<typeof LegendList<Message>>['onViewableItemsChanged']

/** The messages, the newest at the bottom. Only those near the visible part are drawn. */
export function MessageList({chat, conversation, messages, noMoreHistoricalMessages, ref}: Props) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const oldestFirst = useMemo(() => [...messages].reverse(), [messages])
  const [oldest] = oldestFirst

  const loadMore = () => {
    fetchMoreHistoricalMessages(dispatch, chat).catch(ignoreError)
  }
  // The list asks once when its start comes near. After a failure, whoever waits there would see the spinner for good.
  const isFocused = useIsFocused()
  useInterval(
    () => {
      const isWanted = isFocused && !noMoreHistoricalMessages
      if (isWanted && ref.current?.getState().isNearStart) loadMore()
    },
    POLLING_INTERVAL_FALLBACK_MESSAGING,
    [isFocused, noMoreHistoricalMessages],
    false,
  )

  /** For a moment, unless somebody scrolls. */
  const isOpening = useRef(true)
  const endOpening = () => {
    isOpening.current = false
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    const timer = setTimeout(endOpening, timeToOpen)
    return () => clearTimeout(timer)
  }, [])

  const newest = messages[0]?.id
  const isLow = useIsLow()
  // biome-ignore lint/correctness/useExhaustiveDependencies: before a phone is turned
  const wasAtEnd = useMemo(
    () => ref.current?.getState().isWithinMaintainScrollAtEndThreshold,
    [isLow],
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: once it is turned
  useEffect(() => {
    if (!wasAtEnd) return
    const timer = setTimeout(() => ref.current && scrollToNewest(ref.current), 300)
    return () => clearTimeout(timer)
  }, [isLow])
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever something arrives
  useEffect(() => {
    // A message that comes while the list opens can keep it from following, or leave it far above.
    const timer = setTimeout(() => {
      const list = ref.current
      if (!list) return
      if (isOpening.current || list.getState().isWithinMaintainScrollAtEndThreshold)
        scrollToNewest(list)
    }, 300)
    return () => clearTimeout(timer)
  }, [newest])

  const saveMemory: OnViewableItemsChanged = visibility => {
    const oldestToKeep = oldestFirst[findOldestToKeep(visibility) ?? -1]
    if (oldestToKeep) unloadMessages(dispatch, chat, oldestToKeep)
  }

  return (
    <>
      <LegendList
        ref={ref}
        data={oldestFirst}
        // The days above the messages have other names after midnight.
        extraData={translate}
        keyExtractor={({rowId, id}) => rowId ?? id}
        renderItem={({item, index}) => (
          <MessagesHistory
            message={item}
            conversation={conversation}
            dividerTitle={getDividerTitle(translate, item, oldestFirst[index - 1])}
          />
        )}
        ListHeaderComponent={
          oldest && (
            <MessageListFooter
              oldest={oldest}
              noMoreHistoricalMessages={noMoreHistoricalMessages}
            />
          )
        }
        onScrollBeginDrag={endOpening}
        onStartReached={noMoreHistoricalMessages ? undefined : loadMore}
        // Browsers have memory to spare.
        onViewableItemsChanged={isWeb ? undefined : saveMemory}
        onReady={() => ref.current && sortRows(ref.current)}
        {...useSortedRows(ref)}
        alignItemsAtEnd
        initialScrollAtEnd
        maintainScrollAtEnd
        maintainVisibleContentPosition
        recycleItems
        estimatedItemSize={90}
        {...listKeyboard}
        style={styles.list}
        // Not every browser lets the arrow keys scroll what has nothing to press.
        {...(isWeb && {role: 'region', tabIndex: 0})}
        {...(isWeb && {
          onWheel: endOpening,
          onPointerDown: endOpening,
          onKeyDownCapture: endOpening,
        })}
        aria-label={translate('TAB_BAR_TITLE_MESSAGES')}
        contentContainerStyle={styles.content}
      />
      <ArrivalNotice messages={messages} conversation={conversation} list={ref} />
    </>
  )
}

const styles = StyleSheet.create({
  list: {flex: 1},
  /** Keeps the first day's title at its messages when they leave room above. */
  content: {minHeight: '100%', paddingBottom: 6},
})
