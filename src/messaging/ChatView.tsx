/*
 * Lays out a conversation from top to bottom: the caller's children, banners, the messages or what
 * stands in for them, and the composer. Props that aren't picked out by name go on to the
 * composer, and chat goes to the message list as well. The list's ref is what the parts share:
 * showNewest scrolls through it, the composer receives that function, and the wrapped reply and
 * resend call it after sending.
 */
import type {LegendListRef} from '@legendapp/list/react-native'
import {type ComponentProps, type ReactNode, useCallback, useMemo, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {fetchHistoricalMessages} from '@/backend/messaging/load-messages'
import {AboveKeyboard} from '@/components/AboveKeyboard'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import {
  SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED,
  SYSTEM_MESSAGE_COPY_ERROR,
  SYSTEM_MESSAGE_FILE_OPEN_ERROR,
} from '@/core/settings/system-message-keys'
import {DravonelWhite, LightGrey} from '@/core/theme/colors'
import {PageColumn, WhiteColumn} from '@/core/theme/sizes'
import {useIsWide} from '@/navigation/useIsWide'
import type {Message} from '@/state/records/message'
import type {Dispatch} from '@/state/store/store-access'
import {ChatComposer} from './composer/ChatComposer'
import type {Conversation} from './conversation'
import {MessageList} from './message-list/MessageList'
import {scrollToNewest} from './message-list/scroll-to-newest'

/**
 * showNewest is left out because ChatView makes it itself; the composer's other props are for the
 * caller to give.
 */
interface Props extends Omit<ComponentProps<typeof ChatComposer>, 'showNewest'> {
  conversation: Conversation
  /** Newest first. */
  messages: Message[]
  loading: boolean
  error: boolean
  noMoreHistoricalMessages: boolean
  /** Stands in place of the first message. */
  whenEmpty?: ReactNode
  /** The header, and whatever else lies above the messages. */
  children: ReactNode
}

const banners: Banner[] = [
  {
    messageKey: SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED,
    text: 'SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED',
  },
  errorBanner(SYSTEM_MESSAGE_COPY_ERROR),
  errorBanner(SYSTEM_MESSAGE_FILE_OPEN_ERROR, 'SYSTEM_MESSAGE_FILE_OPEN_ERROR'),
]

/** A conversation's whole screen. */
export function ChatView({
  conversation,
  messages,
  loading,
  error,
  noMoreHistoricalMessages,
  whenEmpty,
  children,
  ...composer
}: Props) {
  const dispatch = useDispatch<Dispatch>()
  // Null while no message is shown, since only MessageList takes it; showNewest then does nothing.
  const list = useRef<LegendListRef>(null)
  const isWide = useIsWide()
  const {chat} = composer

  // Later, because a message that is added in the same moment would keep the list from following those after it.
  const showNewest = useCallback(
    () => setTimeout(() => list.current && scrollToNewest(list.current)),
    [],
  )

  // Somebody who doesn't see what a link or a failed message far up has sent would press again.
  const withVisibleSendings = useMemo(() => {
    // A conversation without reply keeps it undefined, so that the list doesn't get a function
    // where there is nothing to call.
    const {reply, resend} = conversation
    // The comma after the type parameter keeps TSX from reading it as a tag.
    const andShow =
      <Sent,>(send: (sent: Sent) => void) =>
      (sent: Sent) => {
        send(sent)
        showNewest()
      }
    return {...conversation, reply: reply && andShow(reply), resend: andShow(resend)}
  }, [conversation, showNewest])

  // Messages come first in the choice below: with even one of them the list stays, whatever
  // loading and error say. Without messages the spinner goes before the retry, so an error isn't
  // shown while loading is set, and whenEmpty is left for a chat with neither.
  return (
    <AboveKeyboard keyboardVerticalOffset={10} style={[styles.screen, isWide && styles.wide]}>
      {children}
      <Banners items={banners} />
      <View style={styles.column}>
        {messages.length > 0 ? (
          <MessageList
            ref={list}
            chat={chat}
            conversation={withVisibleSendings}
            messages={messages}
            noMoreHistoricalMessages={noMoreHistoricalMessages}
          />
        ) : loading ? (
          <LoadingSpinner />
        ) : error ? (
          <View style={styles.middle}>
            <TryAgain load={() => fetchHistoricalMessages(dispatch, chat)} />
          </View>
        ) : (
          whenEmpty
        )}
      </View>
      <View style={styles.foot}>
        <ChatComposer {...composer} showNewest={showNewest} />
      </View>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  /** Also shows between the composer and an open keyboard. */
  screen: {flex: 1, backgroundColor: DravonelWhite},
  wide: {backgroundColor: LightGrey},
  column: {...PageColumn, flex: 1},
  middle: {flex: 1, justifyContent: 'center'},
  foot: WhiteColumn,
})
