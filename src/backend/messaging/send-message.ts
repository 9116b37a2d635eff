import type {MessageMeta, MessageType} from '@/api-clients/chat-messages'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {onlyHere} from '@/backend/guards/only-here'
import {deleteLocalFile} from '@/core/device/delete-local-file'
import {newUuid} from '@/core/device/new-uuid'
import {webAndArticleLinksToMarkdown} from '@/core/text/article-links'
import {endFailures, noteFailure} from '@/state/late-failures'
import type {Message, MessageAuthor} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {memoryOf, type OutgoingMessage} from './chat-memory'
import type {FileToUpload} from './chat-messages'
import type {Chat} from './chats'
import {hasArrived, requireNewMessages} from './load-messages'
import {addToOutbox, noteSent} from './outbox'

interface Details {
  /** The library's posts: their titles stand for the links to them. */
  articles?: {id: string; title: string}[]
  type?: MessageType
  /** Null for a message without any. */
  meta?: MessageMeta | null
}

/** It stands at the message, and less in one's way than a banner. */
const TIME_TO_SEE_MARK = 2_000

const now = () => new Date().toISOString()
const toLocalId = (createdAt: string) => createdAt + Math.random()

const toAttachment = (file: FileToUpload) => {
  const uri = 'uri' in file ? file.uri : undefined
  return {
    name: file.name,
    description: `unique-attachment-identifier-${newUuid()}`,
    attachmentLink: uri,
    type: file.type,
    localUri: uri,
  }
}

const upload = async (chat: Chat, file: FileToUpload, description = '') => {
  await chat.sendFile(file, description)
  if ('uri' in file) await deleteLocalFile(file.uri)
}

const send = async (
  dispatch: Dispatch,
  chat: Chat,
  outgoing: OutgoingMessage,
  {isRepeated = false} = {},
) => {
  const dispatchHere = onlyHere(dispatch)
  const memory = memoryOf(chat)
  const {message, file} = outgoing
  // By the time it fails, nobody may be signed in.
  const userId = sessionHolder.getRoleIndependentUserId()
  const isStored = () => !memory.outbox.includes(outgoing)
  try {
    // Perhaps only the answer was lost: nobody may be told twice to take two tablets.
    if (isRepeated) {
      // By then another workspace may be open, or somebody else may be signed in.
      await withOrganizationInvariant(Promise.resolve(outgoing.settled))
      await requireNewMessages(dispatch, chat)
    }
    if (isStored()) return message
    // A page that is closed during the upload must not take the file along.
    if (file) await outgoing.kept
    await (file ? upload(chat, file, message.attachment?.description) : chat.sendText(message))
    noteSent(chat, outgoing)
  } catch {
    if (isStored()) return message
    const failed = {...message, id: toLocalId(now()), failed: true}
    Object.assign(outgoing, {message: failed, state: 'failed'})
    dispatchHere(chat.list.sendingFailed(message, failed))
    if (memory.place) {
      const failure = {...memory.place, userId, about: outgoing, group: memory}
      const ask = () => hasArrived(chat, memory, outgoing)
      // Whoever is still there sees the mark.
      noteFailure({...failure, hasArrived: ask}, () => memory.viewers > 0, TIME_TO_SEE_MARK)
    }
  }
  return outgoing.message
}

/**
 * Writes a text or sends a file. The message stands in the conversation at once; when it can't be sent, a copy marked
 * as failed takes its place. Never fails itself, and gives back the copy that is left.
 */
export const sendMessage = (
  dispatch: Dispatch,
  chat: Chat,
  author: MessageAuthor,
  content: string | FileToUpload,
  {articles, type, meta = {}}: Details = {},
) => {
  const file = typeof content === 'string' ? undefined : content
  const text =
    typeof content === 'string' ? webAndArticleLinksToMarkdown(content, articles) : undefined
  const createdAt = now()
  const message: Message = {
    id: toLocalId(createdAt),
    createdAt,
    createdBy: author,
    text,
    attachment: file && toAttachment(file),
    type: type ?? chat.typeOf?.(text),
    meta: meta ?? undefined,
  }
  dispatch(chat.list.sent(message))
  return send(dispatch, chat, addToOutbox(chat, message, file))
}

/** Sends a message that failed once more, as it was, if the server lacks it. A second tap on it does nothing. */
export const resendMessage = async (dispatch: Dispatch, chat: Chat, failed: Message) => {
  const outgoing = memoryOf(chat).outbox.find(({message}) => message.id === failed.id)
  if (!outgoing) return
  endFailures(outgoing)
  const createdAt = now()
  const message = {...outgoing.message, id: toLocalId(createdAt), createdAt, failed: false}
  Object.assign(outgoing, {message, state: 'sending'})
  dispatch(chat.list.sentAgain(failed, message))
  await send(dispatch, chat, outgoing, {isRepeated: true})
}
