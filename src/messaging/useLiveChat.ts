import {useEffect, useRef} from 'react'
import {AppState} from 'react-native'
import {useDispatch} from 'react-redux'

import type {Chat} from '@/backend/messaging/chats'
import {
  fetchHistoricalMessages,
  fetchUnreadMessages,
  isBehind,
  viewMessages,
} from '@/backend/messaging/load-messages'
import {useDataMessages, usePollingFallback} from '@/backend/workspace/live-refresh'
import {useAppState} from '@/core/async/useAppState'
import {useInterval} from '@/core/async/useInterval'
import {
  POLLING_INTERVAL_FAILSAFE_MESSAGING,
  POLLING_INTERVAL_FALLBACK_MESSAGING,
} from '@/core/settings/constants'
import type {Dispatch} from '@/state/store/store-access'

interface Options {
  /** False while another tab or screen is in front. */
  isShown?: boolean
  /** The store has its messages, so that only the news are missing when it comes into view. */
  isLoaded?: boolean
}

/** Keeps a conversation current: by push messages or, where none come, by asking every other second. */
export const useLiveChat = (
  chat: Chat | undefined,
  {isShown = true, isLoaded = false}: Options = {},
) => {
  const dispatch = useDispatch<Dispatch>()
  const isPolling = usePollingFallback('chat messages')
  const appState = useAppState()
  // Nobody looks at it while the app is behind others, or the computer sleeps.
  const isSeen = isShown && appState === 'active'
  const id = chat?.id

  // What is loaded counts as read, so it waits until somebody is there: a message that came while the notes were open, or
  // overnight, must not lose its mark.
  const refresh = () => {
    if (chat && isShown && AppState.currentState === 'active') fetchUnreadMessages(dispatch, chat)
  }

  const opened = useRef<string>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back from another workspace finds the store emptied
  useEffect(() => {
    opened.current = undefined
  }, [id])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a chat is the same as long as its id is
  useEffect(() => {
    if (!chat || !isSeen) return
    if (isLoaded || opened.current === id) refresh()
    else fetchHistoricalMessages(dispatch, chat)
    opened.current = id
    return viewMessages(chat)
  }, [id, isSeen])

  useDataMessages(message => {
    if (message.eventType === 'CHAT_MESSAGE_EVENT' && chat?.isMeant(message)) refresh()
  })

  useInterval(
    refresh,
    isPolling ? POLLING_INTERVAL_FALLBACK_MESSAGING : POLLING_INTERVAL_FAILSAFE_MESSAGING,
    [id, isShown],
    false,
  )

  // Push messages tell once of what is new, and not that the network is back.
  useInterval(
    () => {
      if (chat && isBehind(chat)) refresh()
    },
    POLLING_INTERVAL_FALLBACK_MESSAGING,
    [id, isShown],
    false,
  )
}
