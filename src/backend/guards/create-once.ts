import {isRefused} from '@/api-clients/refusal'
import {UtilitiesApi} from '@/api-clients/utilities'
import {createClient} from '@/backend/http/create-client'
import {untilSettled} from '@/core/async/until-settled'
import {isSame} from '@/core/is-same'
import {rememberAuthor} from './invariants'

const {getTime} = createClient(UtilitiesApi)

/** What was sent without an answer. It may have outlived a reload, so dates in it are texts. */
interface Try<Content> {
  content: Content
  /** By this device's clock. */
  at: number
  /** The ids that stood there already, of records that don't tell when they were made. */
  known?: string[]
  /** When the last call went out, for as long as nobody has heard what came of it. */
  sentAt?: number
  /** Other words make a second record instead of replacing what this try has made. */
  keepsEarlier?: boolean
}

/** One opening of one form. It asks for one record, however often somebody has to press. */
export interface Wish {
  tried?: Try<unknown>
  /** Told of every change of that, so that it outlives a reload. */
  onTry?: (tried: Wish['tried']) => void
  /** Asks only whether an earlier try has arrived. */
  isOnlyLooking?: boolean
}

interface Creation<Content, Made> {
  /** All that makes up the record: for whom, in which words, at what time. */
  content: Content
  create: () => Promise<Made>
  /**
   * What has come of a try: the author's own record, for the same people, exactly as it was tried, and new since. That is
   * by the server's clock; `at` is the same moment for records that this device has dated.
   */
  find: (tried: {
    content: Content
    since: Date
    at: Date
    known: string[]
  }) => Promise<Made | undefined>
  /** Takes it back, to make way for what was changed after the try. */
  remove?: (made: Made) => Promise<unknown>
  listKnown?: () => Promise<string[]>
}

const note = (wish: Wish, tried: Wish['tried']) => {
  wish.tried = tried
  wish.onTry?.(tried)
}

/** The server's records may tell whole seconds only. */
const wholeSeconds = (time: number) => new Date(Math.floor(time / 1000) * 1000)

/** The server's time when something happened here. */
export const toServerTime = async (at: number) => (await getTime()).getTime() - (Date.now() - at)

const findTried = async <Content, Made>({tried}: Wish, {find}: Creation<Content, Made>) => {
  if (!tried) return undefined
  const {content, at, known = [], sentAt} = tried as Try<Content>
  const since = wholeSeconds(await toServerTime(at))
  const look = () => find({content, since, at: wholeSeconds(at), known})
  const found = await look()
  if (found || !sentAt) return found
  await untilSettled(sentAt)
  return look()
}

/**
 * Makes a record on a server that takes each call for a new one, though its answer may get lost: nobody may be told twice
 * to take one tablet. Whoever presses again in the same form gets what an earlier try has made, or has it replaced when
 * something was changed since.
 */
export const createOnce = async <Content, Made>(wish: Wish, creation: Creation<Content, Made>) => {
  const {content, create, remove, listKnown} = creation
  const checkAuthor = rememberAuthor()
  const earlier = await findTried(wish, creation)
  checkAuthor()
  // Of several equal tries, any may still arrive.
  const before = isSame(wish.tried?.content, content) ? wish.tried : undefined
  if (earlier && before) return earlier
  if (wish.isOnlyLooking) throw new Error('Nothing has come of the earlier try')
  if (earlier && !wish.tried?.keepsEarlier) await remove?.(earlier)
  const tried = before ?? {content, at: Date.now(), known: await listKnown?.()}
  checkAuthor()
  note(wish, {...tried, sentAt: Date.now()})
  try {
    return await create()
  } catch (error) {
    wish.tried = isRefused(error) ? before : tried
    const arrived = await findTried(wish, creation).catch(() => undefined)
    if (arrived) return arrived
    // Only now: in its last moment, a page that is closed hears of a failure, too.
    note(wish, wish.tried)
    throw error
  }
}

/** For a record that is there already: all that this wish has sent to change it. Whatever else it holds is a colleague's. */
export const changesOf = <Content>({tried}: Wish) => (tried?.content ?? []) as Content[]

/** Comes before each saving, so it fails where nobody has pressed. */
export const noteChange = (wish: Wish, content: unknown) => {
  if (wish.isOnlyLooking) throw new Error('Nothing has come of the earlier try')
  note(wish, {content: [...changesOf(wish), content], at: Date.now()})
}

/** Somebody else's version has come into the form, to be seen before anything is saved. */
export class ChangedMeanwhile extends Error {}
