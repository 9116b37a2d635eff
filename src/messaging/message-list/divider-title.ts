import {dateToTitle} from '@/core/text/date-to-title'
import type {Translate} from '@/core/translate'
import type {Message} from '@/state/records/message'

/** The day above a message, when it is the first of its day. Below the oldest nobody knows yet what else there is. */
export const getDividerTitle = (
  translate: Translate,
  {createdAt}: Message,
  older: Message | undefined,
) => {
  if (!older) return undefined
  const title = dateToTitle(createdAt, translate)
  return title === dateToTitle(older.createdAt, translate) ? undefined : title
}
