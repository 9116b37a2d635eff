/*
 * Leads somebody from opening a call's link to the host's answer, and holds the state that the
 * joining screen shows. On mount it starts a visit and hands `joinCall` the ways to get a name,
 * pass the bot check and report progress. While the request is pending, each look at the answer
 * also loads the meeting's public details, which can end the waiting. A result either goes to
 * `onJoined`, becomes a banner or leads the person away. Unmounting ends the visit, and whatever
 * was still awaited through it leads to nothing.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import type {MeetingJoiningInfo} from '@/api-clients/meetings/JoiningRequestApi'
import type {MeetingPublicDetails} from '@/api-clients/meetings/MeetingApi'
import {
  getPersonalMeetingInvitationInformation,
  getPublicMeetingDetails,
} from '@/backend/meetings/meetings'
import {getAppLocalSetting, setAppLocalSetting} from '@/backend/session/local-settings'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_DEFAULT_TIMEOUT} from '@/core/settings/constants'
import {videoRecaptchaSiteKey} from '@/core/settings/environment'
import {SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED} from '@/core/settings/system-message-keys'
import {isAboveCall} from '@/navigation/call-screens'
import {safelyGoBack} from '@/navigation/navigation'
import {useRunningCall} from '@/navigation/running-call'
import type {Navigation} from '@/navigation/types'
import {selectSession, selectUserInfo} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {useBackToMeetings} from '../useBackToMeetings'
import {joinCall} from './join-call'
import {startVisit, type Visit} from './visit'

export interface JoiningProps {
  meetingId: string
  personalInvitationId?: string
  navigation: Navigation
  onJoined: (videoSession: MeetingJoiningInfo['videoSession']) => void
  /** The request has been sent. */
  onJoiningStarted: (participantId?: string) => void
}

interface NamePrompt {
  defaultName: string
  /** Without a name the person has cancelled. */
  answer: (name?: string) => void
}

/**
 * Gives nothing without an invitation or when the lookup fails, so that `getName` goes on to ask
 * the person.
 */
const inviteeName = async (meetingId: string, personalInvitationId?: string) => {
  if (!personalInvitationId) return
  const invitation = await getPersonalMeetingInvitationInformation({
    meetingId,
    personalInvitationId,
  }).catch(ignoreError)
  return invitation?.inviteeDetails?.name
}

/** Takes the person from the link to the host's answer. */
export const useJoiningModal = ({
  meetingId,
  personalInvitationId,
  navigation,
  onJoined,
  onJoiningStarted,
}: JoiningProps) => {
  const dispatch = useDispatch<Dispatch>()
  const userInfo = useSelector(selectUserInfo)
  const hasSession = Boolean(useSelector(selectSession))
  const [status, setStatus] = useState<'joining' | 'waiting' | 'over'>('joining')
  const [publicMeetingDetails, setPublicMeetingDetails] = useState<MeetingPublicDetails>()
  const [namePrompt, setNamePrompt] = useState<NamePrompt>()
  const showRecaptcha = useRef<() => Promise<string>>(null)
  // Only guests in the phone apps are checked, and only where a site key is set.
  const recaptchaEnabled = Boolean(videoRecaptchaSiteKey()) && !hasSession && !isWeb

  const askName = async () => {
    const defaultName = (await getAppLocalSetting('guest-name')) ?? ''
    // The promise's own resolver becomes `answer`, so the joining rests here until the dialog
    // calls it. Cancelling resolves with undefined, which `joinCall` takes as abandoned.
    const name = await new Promise<string | undefined>(answer =>
      setNamePrompt({defaultName, answer}),
    )
    setNamePrompt(undefined)
    // Kept as the default for the next time. Joining neither waits for this nor fails with it.
    if (name) setAppLocalSetting('guest-name', name).catch(ignoreError)
    return name
  }

  // The first name that isn't empty counts: that of the user, then that of the invitation, then
  // the typed one. `||` also passes over empty strings, which `joinCall` would take as a refusal
  // to give a name.
  const getName = async () =>
    userInfo?.firstNameAndLastName ||
    userInfo?.lastName ||
    (await inviteeName(meetingId, personalInvitationId)) ||
    askName()

  // Undefined means that no proof is sent. If the check rejects, `joinCall` ends as abandoned,
  // without a banner.
  const checkForBots = async () => {
    if (!recaptchaEnabled) return
    await timeout(1_000)
    return showRecaptcha.current?.()
  }

  useRunningCall(meetingId, status !== 'over')
  const backToMeetings = useBackToMeetings(navigation)
  const leave = () => {
    if (sessionHolder.isRepresentative() && !isAboveCall(navigation)) backToMeetings()
    else safelyGoBack(navigation)
  }

  const stopWith = (banner: string) => {
    setStatus('over')
    // One that somebody had got into, and came back to, gives way to the next one now.
    if (!isWeb) navigation.setParams({isLetIn: false})
    dispatch(showSystemMessage(banner))
  }

  /** A first look may have failed, and a host who never came lets nobody in after the end. */
  const wait = async (visit: Visit) => {
    setStatus('waiting')
    // `joinCall` calls this again every five seconds while the request is pending, so a failed
    // load just waits for the next look.
    const details = await visit.during(getPublicMeetingDetails({id: meetingId}))
    setPublicMeetingDetails(details)
    if (details.status !== 'MEETING_FINISHED') return
    // Ends the visit first, so that `joinCall` stays pending. Otherwise its own answer could
    // follow with a second banner or lead the person away.
    visit.end()
    stopWith(SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED)
  }

  // As an effect event it can use props and state without being a dependency, so the effect below
  // runs once and asks the host only once per visit.
  const join = useEffectEvent(async (visit: Visit) => {
    const result = await joinCall({
      meetingId,
      personalInvitationId,
      visit,
      getName,
      checkForBots,
      onRequested: onJoiningStarted,
      onWaiting: () => {
        wait(visit).catch(ignoreError)
      },
    })
    // The status isn't set to `over` here, so the call goes on counting as running.
    if (result.status === 'joined') return onJoined(result.videoSession)
    if (result.status === 'refused') {
      stopWith(result.banner)
      if (result.stays) return
      // Leaves the banner time to be read. Whoever closes the screen before that ends the visit,
      // and `leave` isn't called a second time.
      await visit.during(timeout(SYSTEM_MESSAGE_DEFAULT_TIMEOUT))
    }
    // An abandoned joining comes here at once, without a banner.
    leave()
  })

  useEffect(() => {
    const visit = startVisit()
    join(visit)
    return visit.end
  }, [])

  // Loads the details apart from the joining, as a refusal can come before any waiting and its
  // banner may need the time. `wait` makes up for a failure.
  useEffect(() => {
    getPublicMeetingDetails({id: meetingId}).then(setPublicMeetingDetails, ignoreError)
  }, [meetingId])

  return {
    status,
    publicMeetingDetails,
    namePrompt,
    recaptchaEnabled,
    showRecaptcha,
    onClose: () => safelyGoBack(navigation),
  }
}
