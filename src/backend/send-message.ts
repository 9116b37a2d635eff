import {webAndArticleLinksToMarkdown} from '@/core/article-links'
import {deleteLocalFile} from '@/core/delete-local-file'
import {newUuid} from '@/core/new-uuid'
import type {Message, MessageAuthor, MessageMeta, MessageType} from '@/state/records/message'
import type {Dispatch} from '@/state/store-access'
import type {FileToUpload} from './chat-messages'
import type {Chat} from './chats'

interface Details {
  /** The library's posts: their titles stand for the links to them. */
  articles?: {id: string; title: string}[]
  type?: MessageType
  /** Null for a message without any. */
  meta?: MessageMeta | null
}

const toLocalId = (createdAt: string) => createdAt + Math.random()

/** The files of uploads that haven't arrived, by the description of the attachment. */
const files = new Map<string, FileToUpload>()

const toAttachment = (file: FileToUpload) => {
  const description = `unique-attachment-identifier-${newUuid()}`
  files.set(description, file)
  const uri = 'uri' in file ? file.uri : undefined
  return {name: file.name, description, attachmentLink: uri, type: file.type, localUri: uri}
}

const upload = async (chat: Chat, description = '') => {
  const file = files.get(description)
  if (!file) throw new Error('The file is gone')
  await chat.sendFile(file, description)
  files.delete(description)
  if ('uri' in file) await deleteLocalFile(file.uri)
}

const post = async (dispatch: Dispatch, chat: Chat, message: Message): Promise<Message> => {
  try {
    const {attachment} = message
    await (attachment ? upload(chat, attachment.description) : chat.sendText(message))
    return message
  } catch (error) {
    const failed = {...message, id: toLocalId(new Date().toISOString()), failed: true}
    dispatch(chat.list.sendingFailed(error, message, failed))
    return failed
  }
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
  const createdAt = new Date().toISOString()
  const body =
    typeof content === 'string'
      ? {text: webAndArticleLinksToMarkdown(content, articles)}
      : {text: undefined, attachment: toAttachment(content)}
  const message: Message = {
    ...body,
    id: toLocalId(createdAt),
    createdAt,
    createdBy: author,
    type: type ?? chat.typeOf?.(body.text),
    meta: meta ?? undefined,
  }
  dispatch(chat.list.sent(message))
  return post(dispatch, chat, message)
}

/** Sends a message that failed once more, as it was. */
export const resendMessage = (dispatch: Dispatch, chat: Chat, failed: Message) => {
  const createdAt = new Date().toISOString()
  const message = {...failed, id: toLocalId(createdAt), createdAt, failed: false}
  dispatch(chat.list.sentAgain(failed, message))
  return post(dispatch, chat, message)
}
