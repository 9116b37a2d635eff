import type {ContactChatData} from '@/state/records/contact'

type ChatState = Partial<Pick<ContactChatData, 'numberOfUnreadMessages' | 'resolved'>>

/** Where conversations are marked as resolved, one that isn't always asks for attention. */
export const getBadgeUnreadCount = (
  {numberOfUnreadMessages = 0, resolved}: ChatState,
  isMarkChatResolvedEnabled: boolean,
) => {
  if (!isMarkChatResolvedEnabled) return Math.max(numberOfUnreadMessages, 0)
  return resolved ? 0 : Math.max(numberOfUnreadMessages, 1)
}
