import {ignoreError} from '@/core/async/do-nothing'
import {createQueue} from '@/core/async/queue'
import {newUuid} from '@/core/device/new-uuid'
import {createTabEntry} from '@/core/device/tab-entry'
import {sessionHolder} from './store/session-holder'

interface Draft {
  /** Who writes, in which workspace, what, and for whom. */
  key: string
  words?: unknown
  /** What was sent without an answer (see `Wish`). */
  tried?: unknown
}
/** By ids: several may wait at the same place. */
export type Drafts = Map<string, Draft>

// Screens read from memory. The tab's own copy on the device brings back what a reload has interrupted.
const drafts: Drafts = new Map()
const entry = createTabEntry<Record<string, Draft>>('drafts')
const inTurn = createQueue()
const store = () => {
  inTurn(() => entry.set(Object.fromEntries(drafts))).catch(ignoreError)
}

/** Those that belong to an open form, or to a request on its way. */
const inUse = new Set<string>()

const recall = async () => {
  for (const [id, draft] of Object.entries((await entry.get()) ?? {})) {
    if (draft) drafts.set(id, draft)
  }
}
let recalling: Promise<void> | undefined

/** For everybody who enters a workspace. What somebody else has left here is not for them. */
export const recallDrafts = async () => {
  recalling ??= recall()
  await recalling
  const own = `${sessionHolder.getUserId()}:`
  for (const [id, {key}] of drafts) if (!key.startsWith(own)) drafts.delete(id)
  store()
}

export interface Place {
  /** What is written: a note, a task. */
  what: string
  /** Whom or what it is for: a patient, a conversation, the task that is changed. */
  about?: string
}

/** An update may have changed what a form is made of. Only a number can be missing: somebody has emptied its field. */
const fits = (words: unknown, initial: unknown) => {
  if (words === undefined || initial === undefined) return true
  if (typeof words !== typeof initial) return false
  const parts = typeof initial === 'object' ? Object.entries(initial as object) : []
  return parts.every(([name, part]) => {
    const written = (words as Record<string, unknown>)[name]
    return typeof written === typeof part || typeof part === 'number'
  })
}

/**
 * The draft that waits at this place, or a new one. It belongs to nobody until it is held. That of a closed sheet may wait
 * `aside`: with the screen beneath, which takes it along when it closes.
 */
export const openDraft = <Words>(
  {what, about = ''}: Place,
  initial?: Words,
  aside: Drafts = new Map(),
) => {
  const key = [sessionHolder.getUserId(), sessionHolder.getOrganizationId(), what, about].join(':')
  const isWanted = ([id, draft]: [string, Draft]) =>
    draft.key === key && !inUse.has(id) && fits(draft.words, initial)
  const [id, found] = [...drafts, ...aside].find(isWanted) ?? [newUuid()]

  /** Not after a logout, which has forgotten the draft. */
  const change = (changes?: Partial<Draft>) => {
    if (!inUse.has(id)) return
    drafts.set(id, {...drafts.get(id), ...changes, key})
    store()
  }
  const end = () => {
    if (drafts.delete(id)) store()
  }

  return {
    id,
    words: found?.words as Words | undefined,
    tried: found?.tried,
    hold() {
      inUse.add(id)
      if (aside.delete(id)) change(found)
    },
    keep: (words?: Words) => change({words}),
    noteTry: (tried: unknown) => change({tried}),
    /** Leaves it to whoever opens the same form next. */
    release: () => {
      inUse.delete(id)
    },
    end,
    setAside() {
      const left = drafts.get(id)
      if (left) aside.set(id, left)
      end()
    },
  }
}

/** For a logout: what was written is not for whoever comes next. */
export const forgetDrafts = () => {
  drafts.clear()
  inUse.clear()
  inTurn(entry.remove).catch(ignoreError)
}
