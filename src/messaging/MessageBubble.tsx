/*
 * Draws one message: a bubble that fits its kind, a footer below, and both at the start or the end
 * of the row depending on whether the conversation counts the writer as its sender. The kind is
 * read from the message's meta, adjusted for attachments and looked up in a table, with TextBubble
 * for what the table lacks. A message that failed is wrapped in one large Pressable that hands it
 * to the conversation's resend, and its bubble takes no touches meanwhile.
 */
import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'

import {Pressable} from '@/components/controls/Pressable'
import {SensitiveView} from '@/components/SensitiveView'
import {nameToTitleCase} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {useIsWide} from '@/navigation/useIsWide'
import type {Message} from '@/state/records/message'
import {FileBubble} from './attachments/FileBubble'
import {MediaBubble} from './attachments/MediaBubble'
import type {BubbleProps} from './bubble-props'
import {ArticleBubble} from './bubbles/ArticleBubble'
import {ConfirmationBubble} from './bubbles/ConfirmationBubble'
import {FormBubble} from './bubbles/FormBubble'
import {TemplateBubble} from './bubbles/TemplateBubble'
import {TextBubble} from './bubbles/TextBubble'
import type {Conversation} from './conversation'
import {MessageFooter} from './MessageFooter'
import {type DisplayType, getMessageTypeByMeta} from './message-type'

/** The kinds that aren't here show their text. */
const bubbles: Partial<Record<DisplayType, ComponentType<BubbleProps>>> = {
  read_receipt_confirmation: ConfirmationBubble,
  // Draws nothing, whereas a missing entry would show the message's text. The footer below still
  // appears.
  video_call_info: () => null,
  file: FileBubble,
  image: MediaBubble,
  form: FormBubble,
  article: ArticleBubble,
  template: TemplateBubble,
}

/** Files of a kind that the app doesn't know can be opened all the same; only their sender sees them as a picture. */
const toDisplayType = (messageType: DisplayType, {attachment}: Message, isFirstPerson: boolean) => {
  // An attachment counts just for messages that would otherwise be shown as text; another kind
  // keeps its own bubble.
  if (messageType !== 'text' || !attachment) return messageType
  // An attachment of type "image/png" becomes 'image' for its sender and 'file' for the other
  // side; "application/pdf" is 'file' for both. Videos go the 'image' way too, since MediaBubble
  // draws them. MIME types ignore case, and so does the pattern.
  return isFirstPerson && /^(image|video)\//i.test(attachment.type) ? 'image' : 'file'
}

interface Props {
  message: Message
  conversation: Conversation
}

export function MessageBubble({message, conversation}: Props) {
  const translate = useTranslate()
  const isWide = useIsWide()
  const {isSender, isSenderColleague, multipleSenders, currentContact, reply, resend} = conversation
  const {createdBy, meta, failed} = message
  // Decides the side, the look of attachments, safeMode and whether the footer bears a name.
  const isFirstPerson = isSender(createdBy)
  const author = meta?.isAutomaticallySentByZuvo
    ? translate('MESSAGE_AUTHOR_AUTOMATIC')
    : nameToTitleCase(createdBy.firstName, createdBy.lastName)
  const {messageType, articleId} = getMessageTypeByMeta(message)
  const Bubble = bubbles[toDisplayType(messageType, message, isFirstPerson)] ?? TextBubble

  // safeMode is on for messages from the other side when the conversation has a currentContact who
  // isn't zuvoTeam. It is off for one's own side and where there is no currentContact.
  const bubble = (
    <Bubble
      // A list may give the row of one message to another.
      key={message.id}
      message={message}
      articleId={articleId}
      isFirstPerson={isFirstPerson}
      isFirstPersonAndColleague={isSenderColleague(createdBy)}
      currentContact={currentContact}
      safeMode={!isFirstPerson && Boolean(currentContact && !currentContact.zuvoTeam)}
      reply={reply}
    />
  )
  // The name appears when both flags agree. With multipleSenders true, messages on one's own side
  // are named, as several people may write there; with false, those of the other side are.
  const footer = (
    <MessageFooter
      message={message}
      isOwn={isFirstPerson}
      author={multipleSenders === isFirstPerson ? author : undefined}
    />
  )
  // The label names the author to screen readers even where the footer leaves the name out.
  return (
    <SensitiveView
      role="group"
      aria-label={author}
      style={[styles.message, isWide && styles.wide, isFirstPerson && styles.own]}
    >
      {failed ? (
        <Pressable style={styles.content} onPress={() => resend(message)}>
          {/* Links and buttons in it wait until it has been sent. */}
          <View style={styles.untouchable}>{bubble}</View>
          {footer}
        </Pressable>
      ) : (
        <>
          <View style={styles.content}>{bubble}</View>
          {footer}
        </>
      )}
    </SensitiveView>
  )
}

/**
 * Later entries in the style array win, so own must follow message to turn the alignment round,
 * and wide must follow it to narrow the width.
 */
const styles = StyleSheet.create({
  message: {alignSelf: 'flex-start', alignItems: 'flex-start', maxWidth: '84%'},
  wide: {maxWidth: '61%'},
  own: {alignSelf: 'flex-end', alignItems: 'flex-end'},
  /** So that long words break. */
  content: {maxWidth: '100%'},
  untouchable: {alignSelf: 'flex-end', maxWidth: '100%', pointerEvents: 'none'},
})
