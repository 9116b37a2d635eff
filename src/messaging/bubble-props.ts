import type {Contact} from '@/state/records/contact'
import type {Message} from '@/state/records/message'

/**
 * What every kind of bubble gets. `MessageBubble` draws the rest of the row: the side on which the bubble stands, its
 * author, its time, and the note of a failure; it also takes the tap that sends a failed message again. Theme, texts,
 * navigation and store come from their hooks.
 *
 * To add a kind, write one file in `bubbles/` with a component that takes these props, let `message-type.ts` tell which
 * messages it is for, and name it in the table `bubbles` of `MessageBubble.tsx`. `useBubbleColours` and `BubbleStyle` give
 * it the look of the others, and `ReadReceipt` around it adds the request to confirm.
 */
export interface BubbleProps {
  message: Message
  /** The post that an "article" links to. */
  articleId: string
  /** It stands at the right: the viewer wrote it or, in a patient's conversation, a colleague. */
  isFirstPerson: boolean
  isFirstPersonAndColleague: boolean
  /** The patient, when a representative looks at the conversation with one. */
  currentContact?: Contact
  /** A patient wrote it to a representative: its links must not act in the app, nor answer. */
  safeMode: boolean
  /** Answers with a text that a link holds ready. Missing where such links do nothing. */
  reply?: (text: string) => void
}
