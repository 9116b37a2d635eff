import {NavigationContext} from '@react-navigation/native'
import {createContext, useContext, useEffect, useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {ChangedMeanwhile, type Wish} from '@/backend/guards/create-once'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {useBusy} from '@/core/async/useBusy'
import {useIsMounted} from '@/core/async/useIsMounted'
import {isSame} from '@/core/is-same'
import type {TextKey} from '@/core/translate'
import {isLedAway} from '@/navigation/lead-away'
import type {ScreenName} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {type Drafts, openDraft, type Place} from '@/state/drafts'
import {lendForm} from '@/state/form-beneath'
import {endFailures} from '@/state/late-failures'
import {sessionHolder} from '@/state/store/session-holder'
import type {Facts} from '@/state/system-message'
import {useAttempt} from './overlays/useAttempt'
import {useConfirmNavigatingAway} from './useConfirmNavigatingAway'
import type {Question} from './useDiscardQuestion'

interface Options<Words, Made> extends Place {
  /** The patient whom it concerns, and whom it is `about` unless something else is named. */
  individualId?: string
  /** What the form begins with: nothing, or the record to change, which may still be loading. */
  initial: Words
  /**
   * Gives the wish on to `createOnce`, or to `noteChange` before it saves. After a lost answer, opening the form calls it
   * without a press, only to look (`isOnlyLooking`): nothing may be saved then.
   */
  send: (words: Words, wish: Wish) => Promise<Made>
  /** Only for somebody who still looks at the form. */
  onDone: (made: Made) => void
  failureKey: string
  /** For the text that tells a failure. */
  facts?: (words: Words) => Facts
  /** What is written, where the banner's text doesn't say it. */
  title?: TextKey
  /** Asks before changes are left, in these or in the usual words. */
  question?: Question | 'usual'
  /** What of them is worth the question, if not everything. */
  asksAbout?: (words: Words) => unknown
  /** The screens that go on with it above its own, by `useStep`. */
  steps?: ScreenName[]
  /** Whoever leaves the form gives up what is written there, even if it could not be sent. */
  endsWhenLeft?: boolean
  /** Takes away what else belongs to what somebody has written and given up. */
  onGivenUp?: () => void
  /** Other words make a second record instead of replacing the first: they may be about something else. */
  keepsEarlier?: boolean
}

/** What was written in sheets that were closed, perhaps by accident. It waits while the screen beneath them is open. */
export const SheetWords = createContext<Drafts | undefined>(undefined)

/**
 * One opening of one form is one wish: it begins empty, and ends when it is done or left.
 * - What is written outlives a PIN lock, a reload and a notification, for the next opening. Whoever leaves the form ends it.
 * - While it is sent, it belongs to the request: whoever opens the form again meanwhile gets an empty one. After a failure
 *   it is in the field, or waits for the next opening, and whoever has gone on is told.
 * - Pressing again asks for the same record (`createOnce`) or the same change (`changesOf`). Nothing is sent that nobody
 *   has pressed just now.
 */
export const useForm = <Words, Made>({initial, send, onDone, ...options}: Options<Words, Made>) => {
  const {what, individualId, about = individualId, failureKey, facts, title, question} = options
  const {asksAbout = (all: Words): unknown => all, steps} = options
  const {endsWhenLeft, onGivenUp, keepsEarlier} = options
  const dispatch = useDispatch()
  const navigation = useContext(NavigationContext)
  const sheetWords = useContext(SheetWords)
  const [draft] = useState(() => openDraft<Words>({what, about}, initial, sheetWords))
  const [wish] = useState<Wish>({tried: draft.tried as Wish['tried'], onTry: draft.noteTry})
  /** Nothing until somebody writes: a record that is still loading, or that changes, shows as it is. */
  const [typed, setTyped] = useState(draft.words)
  const words = typed ?? initial

  const isOpen = useIsMounted()
  /** Whoever closes the form ends what is written there, unless it is on its way or has failed. */
  const state = useRef<'written' | 'on its way' | 'failed'>('written')
  /** For what an earlier opening has tried, until somebody goes on with it. */
  const isLooking = useRef(false)
  const [isBusy, runOnce] = useBusy()
  const isHere = useIsHere(steps)
  const attempt = useAttempt({individualId, title, steps, thing: draft.id})
  const {setDirty} = useConfirmNavigatingAway({
    question: question === 'usual' ? undefined : question,
    onDiscard() {
      state.current = 'written'
      end()
    },
  })

  /** Nobody needs to hear any more that it had failed. */
  const end = () => {
    draft.end()
    endFailures(draft.id)
  }

  const askBeforeLosing = (written: Words) =>
    setDirty(Boolean(question) && !isSame(asksAbout(written), asksAbout(initial)))

  const write = (next: Words) => {
    isLooking.current = false
    // What equals the record is nothing to keep: a colleague may change that.
    const own = isSame(next, initial) ? undefined : next
    setTyped(own)
    draft.keep(own)
    askBeforeLosing(next)
  }

  const finish = <Result>(result: Result, leadOn: (result: Result) => void) => {
    state.current = 'written'
    end()
    setDirty(false)
    if (isHere()) return leadOn(result)
    if (!isOpen.current) return
    // It lies beneath another screen. Whoever comes back must not send it once more.
    const stop = navigation?.addListener('focus', () => {
      stop?.()
      leadOn(result)
    })
  }

  /** Does something with what the form is about. Once that is done, nothing is left to write. */
  const run = <Result>(
    action: (wish: Wish) => Promise<Result>,
    leadOn: (result: Result) => void,
    ownFailureKey = failureKey,
  ) => {
    const act = async () => {
      isLooking.current = false
      state.current = 'on its way'
      setDirty(false)
      try {
        finish(await action(wish), leadOn)
      } catch (error) {
        state.current = 'failed'
        askBeforeLosing(words)
        // The second half of a double press would save a colleague's version before anybody has read it.
        if (error instanceof ChangedMeanwhile) await timeout(1_000)
        throw error
      } finally {
        if (!isOpen.current) draft.release()
      }
    }
    return runOnce(() => attempt(ownFailureKey, act, facts?.(words)))
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the form opens and closes
  useEffect(() => {
    draft.hold()
    if (typed !== undefined) askBeforeLosing(typed)
    const {tried} = wish
    /** What seemed to fail in an earlier opening may have arrived. */
    const look = async () => {
      // A form may begin by bringing its words up to date.
      await timeout()
      isLooking.current = true
      const made = await send(words, {...wish, isOnlyLooking: true})
      if (isLooking.current) finish(made, onDone)
    }
    if (tried) {
      tried.keepsEarlier = keepsEarlier
      look().catch(ignoreError)
    }

    let isLeft = true
    const stopListening = navigation?.addListener('beforeRemove', () => {
      isLeft = !isLedAway()
    })
    return () => {
      stopListening?.()
      // A PIN lock closes the form, too, and a call above the screen closes its sheet.
      if (!sessionHolder.hasSession()) isLeft = false
      if (sheetWords && navigation?.isFocused() === false) isLeft = false
      if (isLeft && (state.current === 'written' || endsWhenLeft)) {
        draft.setAside()
        onGivenUp?.()
      } else if (state.current === 'on its way') return
      draft.release()
    }
  }, [])

  const submit = (ownFailureKey?: string) => run(() => send(words, wish), onDone, ownFailureKey)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each change
  useEffect(() => {
    if (!steps) return
    dispatch(lendForm({what, isOpen: () => isOpen.current, words, write, isBusy, submit}))
  }, [words, isBusy])

  return {
    wish,
    words,
    write,
    isChanged: !isSame(words, initial),
    isBusy,
    submit: () => submit(),
    run,
  }
}
