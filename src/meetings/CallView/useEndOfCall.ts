import {useEffect, useEffectEvent, useRef, useState} from 'react'

// What follows "End" comes with the call: after an update of the app it can't be fetched, and a reload joins again.
import '@/meetings/CallRatingModal'
import '@/components/action-modal/simple-action-modals'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {ignoreError} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {onStorageChange} from '@/core/device/storage-changes'
import {createStorageEntry} from '@/core/device/storage-entry'
import {PARAMETER_LEFT_MEETING, PARAMETER_PHONE} from '@/core/settings/constants'
import {takeOut} from '@/navigation/call-screens'
import {leaveFor, safelyGoBack} from '@/navigation/navigation'
import {LOGIN} from '@/navigation/route-names'
import {useIsHere} from '@/navigation/useIsHere'
import {sessionHolder} from '@/state/store/session-holder'
import type {CallViewProps} from './call-view-props'
import {forgetChoice, keepChoice} from './kept-choice'
import {useBackToMeetings} from './useBackToMeetings'

interface CallNews {
  meetingId: string
  /** Who has got into the call, and when. Without them, somebody has ended it. */
  entry?: {personId: string; at: number}
}
/** Tells the browser's other tabs. */
const callNews = createStorageEntry<CallNews>('DV_CALL_NEWS')
const tellOtherTabs = (news: CallNews) => {
  callNews.set(news).then(callNews.remove).catch(ignoreError)
}

/** Ends the call once, asks how it was, and leads to where the person came from. */
export const useEndOfCall = ({navigation, route}: CallViewProps) => {
  const {meetingId = '', personalInvitationId} = route.params ?? {}
  const showRating = useShowActionModal('CallRating')
  const showFeedback = useShowActionModal('CallRatingFeedback')
  const [isClosed, setClosed] = useState(false)
  const isLeaving = useRef(false)
  const participantId = useRef<string>(undefined)
  const entry = useRef<CallNews['entry']>(undefined)
  const isHere = useIsHere()
  const backToMeetings = useBackToMeetings(navigation)

  const navigateBack = () => {
    if (!sessionHolder.hasSession()) {
      // The start screen offers to join again.
      leaveFor(navigation, LOGIN, {
        [PARAMETER_PHONE]: undefined,
        [PARAMETER_LEFT_MEETING]: meetingId,
        personalInvitationId,
      })
    } else if (sessionHolder.isRepresentative()) {
      backToMeetings()
    } else {
      safelyGoBack(navigation)
    }
  }

  /** Whatever ends the call first ends it: the others neither see nor hear the person from then on. */
  const close = () => {
    if (isLeaving.current) return false
    isLeaving.current = true
    setClosed(true)
    return true
  }

  const handleEndPressed = async () => {
    if (!close()) return
    tellOtherTabs({meetingId})
    // A reload while the rating is open joins again: nobody who has left may be seen or heard.
    keepChoice(meetingId, {publishAudio: false, publishVideo: false}).catch(ignoreError)
    if (participantId.current) {
      const {status} = await showRating({meetingId, participantId: participantId.current})
      if (status === 'responded') await showFeedback()
    }
    forgetChoice().catch(ignoreError)
    if (isHere()) navigateBack()
    // A notification or a link has closed the rating, and led elsewhere.
    else takeOut(route.key)
  }

  const quitCall = () => {
    if (close()) navigateBack()
  }

  // Or whoever has logged out, or opened the link twice, would still be seen and heard.
  const onEndedElsewhere = useEffectEvent(() => {
    forgetChoice().catch(ignoreError)
    quitCall()
  })
  useEffect(() => {
    const quit = () => onEndedElsewhere()
    eventsService.on('LOGGING_OUT', quit)
    const stopListening = onStorageChange(({key, newValue}) => {
      if (key !== callNews.getStorageKey() || !newValue) return
      const news: CallNews = JSON.parse(newValue)
      const {current: own} = entry
      // Whoever only waits here goes on waiting. Of two tabs that got in at once, one stays.
      const isAgain = own && own.personId === news.entry?.personId && own.at < news.entry.at
      if (news.meetingId === meetingId && (!news.entry || isAgain)) quit()
    })
    return () => {
      eventsService.off('LOGGING_OUT', quit)
      stopListening()
    }
  }, [meetingId])

  return {
    isClosed,
    onJoiningStarted: (id?: string) => {
      participantId.current = id
    },
    /** Whoever opens the link once more would be there twice, and still live after closing one of the tabs. */
    onConnected: () => {
      // Of guests, one can't tell whether they are the same.
      const personId = sessionHolder.getUserId() ?? personalInvitationId
      if (!personId) return
      // No two at the same time.
      entry.current = {personId, at: Date.now() + Math.random()}
      tellOtherTabs({meetingId, entry: entry.current})
    },
    handleEndPressed,
    quitCall,
  }
}
