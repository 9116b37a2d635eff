import {sessionHolder} from './store/session-holder'

const drafts = new Map<string, unknown>()

const keyOf = (place: string) => `${sessionHolder.getUserId()}:${place}`

/** What the signed-in person has begun to write for a conversation or form. It lives in memory only. */
export const readDraft = <Draft>(place: string) => drafts.get(keyOf(place)) as Draft | undefined

/** Nothing, or an empty text, ends the draft. */
export const keepDraft = (place: string, draft: unknown) => {
  if (draft) drafts.set(keyOf(place), draft)
  else drafts.delete(keyOf(place))
}

/** For a logout: what was written is not for whoever comes next. */
export const forgetDrafts = () => drafts.clear()
