import {useIsFocused} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import type {MessageMeta} from '@/api-clients/chat-messages'
import type {FileToUpload} from '@/backend/messaging/chat-messages'
import type {Chat} from '@/backend/messaging/chats'
import {sendMessage} from '@/backend/messaging/send-message'
import {Composer, type ComposerProps} from '@/components/composer/Composer'
import {SheetWords} from '@/components/useForm'
import {selectArticles} from '@/state/articles'
import type {MessageAuthor} from '@/state/records/message'
import type {Dispatch} from '@/state/store/store-access'
import {type ShareMenuProps, useShareMenu} from './useShareMenu'

interface Props
  extends Pick<ComposerProps, 'enableReadReceipt' | 'atBottom'>,
    Pick<ShareMenuProps, 'options' | 'pdfConsent'> {
  chat: Chat
  /** Whoever writes. */
  author: MessageAuthor
  opensWithMenu?: boolean
  /** Scrolls to the newest message. */
  showNewest: () => void
}

/** Writes to a conversation, and sends it what the share menu offers. */
export function ChatComposer({
  chat,
  author,
  options,
  pdfConsent,
  opensWithMenu,
  showNewest,
  ...props
}: Props) {
  const dispatch = useDispatch<Dispatch>()
  const articles = useSelector(selectArticles)
  const [sheetWords] = useState(() => new Map())
  const isFocused = useIsFocused()

  const send = (content: string | FileToUpload, meta: MessageMeta | null = {}) => {
    sendMessage(dispatch, chat, author, content, {articles, meta})
    showNewest()
  }
  const {openMenu, sheet, closeSheet} = useShareMenu({options, pdfConsent, sendFile: send})

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the conversation opens
  useEffect(() => {
    if (opensWithMenu) openMenu()
  }, [])

  // It would lie over the call to which a notification has led.
  // biome-ignore lint/correctness/useExhaustiveDependencies: when another screen comes to lie above this one
  useEffect(() => {
    if (!isFocused) closeSheet()
  }, [isFocused])

  return (
    <>
      <Composer
        {...props}
        draftAbout={chat.id}
        onFocus={showNewest}
        onSendButtonPress={(text, readReceipt) =>
          send(text, readReceipt ? {readReceipt: 'requested'} : {})
        }
        onLeftButtonPress={openMenu}
      />
      <SheetWords value={sheetWords}>
        {sheet && <sheet.Sheet onClose={closeSheet} send={text => send(text, null)} />}
      </SheetWords>
    </>
  )
}
