import {ignoreError} from '@/core/async/do-nothing'
import {createQueue} from '@/core/async/queue'
import {removeAllFiles} from '@/core/device/kept-files'
import {onStorageChange} from '@/core/device/storage-changes'
import {createStorageEntry} from '@/core/device/storage-entry'
import {sessionHolder} from './store/session-holder'

type Drafts = Record<string, unknown>

// Screens read from memory; the copy on the device brings back what a reload or a closed app has interrupted.
const drafts = new Map<string, unknown>()
const entry = createStorageEntry<Drafts>('oldDrafts')
const inTurn = createQueue()

const remember = (stored: Drafts | null) => {
  for (const [key, draft] of Object.entries(stored ?? {})) drafts.set(key, draft)
}
/** For the start of the app: whatever shows a draft reads it from memory. */
export const recallOldDrafts = () => inTurn(async () => remember(await entry.get()))

/** The names of those that were written in this tab. */
const written = new Set<string>()

/** Whether another tab has gone on with the words of this one, or has sent or forgotten them. */
const isTakenOver = (mine: unknown, before: unknown, after: unknown) =>
  JSON.stringify(mine) === JSON.stringify(before) &&
  (typeof mine !== 'string' || after === undefined || `${after}`.startsWith(mine))

// What one tab has sent or forgotten must not be offered again in another. Where both write different texts to the same
// patient, each keeps its own.
onStorageChange(({key, oldValue, newValue}) => {
  if (key && key !== entry.getStorageKey()) return
  const before: Drafts = JSON.parse(oldValue ?? '{}')
  const after: Drafts = JSON.parse(newValue ?? '{}')
  for (const [name, mine] of drafts) {
    // A logout takes everything.
    if (newValue && written.has(name) && !isTakenOver(mine, before[name], after[name])) {
      after[name] = mine
    } else written.delete(name)
  }
  drafts.clear()
  remember(after)
})

export interface Place {
  /** What is written: a note, a task. */
  what: string
  /** Whom or what it is for: a patient, a conversation, the task that is changed. */
  about?: string
}

/**
 * Where the signed-in person keeps what they have begun to write. Its name always holds who writes and in which
 * workspace. Take it when a screen opens: what is saved late must end its own draft, wherever the person is by then.
 */
export const draftPlace = <Draft>({what, about = ''}: Place) => {
  const key = [sessionHolder.getUserId(), sessionHolder.getOrganizationId(), what, about].join(':')
  return {
    read: () => drafts.get(key) as Draft | undefined,
    /** Nothing, or an empty text, ends the draft. */
    keep: (draft?: Draft) => {
      if (draft) {
        drafts.set(key, draft)
        written.add(key)
      } else drafts.delete(key)
      inTurn(async () => {
        const {[key]: _, ...others} = (await entry.get()) ?? {}
        await entry.set(draft ? {...others, [key]: draft} : others)
      }).catch(ignoreError)
    },
  }
}

/** For a logout: what was written is not for whoever comes next. */
export const forgetOldDrafts = () => {
  drafts.clear()
  inTurn(entry.remove).catch(ignoreError)
  removeAllFiles().catch(ignoreError)
}
