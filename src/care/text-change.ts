import {ChangedMeanwhile, changesOf, noteChange, type Wish} from '@/backend/guards/create-once'
import {mergeTexts} from '@/core/text/merge-texts'

/** What is made of a text that others may change, too, and what it was when the change began. */
export interface TextChange {
  text: string
  opened: string
}

export const openText = (stored = ''): TextChange => ({text: stored, opened: stored})

/** Wherever the field shows the record, the next change begins with that. */
export const changeText = (change: TextChange, text: string, stored = ''): TextChange => ({
  text,
  opened: change.text === stored ? stored : change.opened,
})

interface Saving {
  /** The text as the server has it now. */
  stored: string
  save: () => Promise<unknown>
  /** Brings somebody else's text into the form: it is to be seen before anything is saved. */
  show: (change: TextChange) => void
}

/** Fails when somebody else has changed the text since it was opened, unless it reads as it does here. */
export const saveText = async (
  {text, opened}: TextChange,
  {stored, save, show}: Saving,
  wish: Wish,
) => {
  const isOwn = changesOf<string>(wish).includes(stored)
  if (isOwn && stored === text) return
  if (wish.isOnlyLooking) throw new Error('Nothing has come of the earlier try')
  if (!isOwn && stored !== opened && stored !== text) {
    show({text: mergeTexts({from: opened, mine: text, stored}), opened: stored})
    throw new ChangedMeanwhile()
  }
  noteChange(wish, text)
  await save()
}
