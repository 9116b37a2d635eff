import {useEffect, useRef, useState} from 'react'
import {AppState} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import type {MeetingJoiningInfo} from '@/api-clients/meetings'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {useAttempt} from '@/components/overlays/useAttempt'
import {isAndroid} from '@/core/device/platform'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {PARAMETER_LEFT_MEETING, PARAMETER_PHONE} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_COPY_ERROR,
  SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED_PATIENT,
} from '@/core/settings/system-message-keys'
import {usePollForMeetingData} from '@/meetings/usePollForMeetingData'
import {leaveFor, safelyGoBack} from '@/navigation/navigation'
import {openTab} from '@/navigation/open-tab'
import {LOGIN, REPRESENTATIVE_MEETINGS} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectRole, selectUserInfo} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {useCallControls} from './useCallControls'
import {useJoiningRequestsHandler} from './useJoiningRequestsHandler'

export type CallViewProps = ScreenProps<{
  meetingId?: string
  /** From the link that a guest has followed. */
  personalInvitationId?: string
  /** Opens the details with the call. */
  showDetails?: boolean
  /** Started from a conversation. */
  isInstantCall?: boolean
}>

const RESET_TIME = 2_000

/** What lies over the call, and who was waiting to be let in when it was opened. */
interface Panel {
  name: 'details' | 'settings'
  waitingId?: string
}

/** Android takes the camera away from an app in the background, and only a new session gives it back. */
const useForegroundReset = () => {
  const [isResetting, setResetting] = useState(false)
  useEffect(() => {
    if (!isAndroid) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active' || timer) return
      setResetting(true)
      timer = setTimeout(() => {
        timer = undefined
        setResetting(false)
      }, RESET_TIME)
    })
    return () => {
      subscription.remove()
      clearTimeout(timer)
    }
  }, [])
  return isResetting
}

/** The states of a call, from asking to join until the person has left. */
export const useCallView = ({navigation, route}: CallViewProps) => {
  const {meetingId = '', showDetails} = route.params ?? {}
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  const userInfo = useSelector(selectUserInfo)
  const isRepresentative = useSelector(selectRole) === 'ORGANIZATION_REPRESENTATIVE'
  const showRating = useShowActionModal('CallRating')
  const showFeedback = useShowActionModal('CallRatingFeedback')

  const [videoSession, setVideoSession] = useState<MeetingJoiningInfo['videoSession']>()
  const [panel, setPanel] = useState<Panel | undefined>(showDetails ? {name: 'details'} : undefined)
  const [isClosed, setClosed] = useState(false)
  const participantId = useRef<string>(undefined)
  const isLeaving = useRef(false)

  const {meeting} = usePollForMeetingData(meetingId)
  const isInCall = Boolean(videoSession) && !isClosed
  const requests = useJoiningRequestsHandler({meetingId, isHost: isRepresentative && isInCall})
  const waitingId = requests.incomingJoiningRequest?.participantId
  const open = (name: Panel['name']) => setPanel({name, waitingId})

  const navigateBack = () => {
    if (!sessionHolder.hasSession()) {
      // The start screen offers to join again.
      leaveFor(navigation, LOGIN, {
        [PARAMETER_PHONE]: undefined,
        [PARAMETER_LEFT_MEETING]: meetingId,
        personalInvitationId: route.params?.personalInvitationId,
      })
    } else if (sessionHolder.isRepresentative()) {
      openTab(navigation, REPRESENTATIVE_MEETINGS)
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
    if (participantId.current) {
      const {status} = await showRating({meetingId, participantId: participantId.current})
      if (status === 'responded') await showFeedback()
    }
    navigateBack()
  }

  const quitCall = () => {
    if (close()) navigateBack()
  }

  const copyLink = (link: string) =>
    attempt(SYSTEM_MESSAGE_COPY_ERROR, async () => {
      await writeToClipboard(link)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED_PATIENT))
    })
  const onShare = () => {
    if (isRepresentative) open('details')
    else if (meeting?.link) copyLink(meeting.link)
  }

  return {
    ...requests,
    meeting,
    videoSession,
    isClosed,
    isResetting: useForegroundReset(),
    chatDisplayName: userInfo?.firstNameAndLastName ?? '',
    controls: useCallControls(),
    onJoined: setVideoSession,
    onJoiningStarted: (id?: string) => {
      participantId.current = id
    },
    /** It makes room for whoever asks to join after it was opened. */
    panel: !waitingId || waitingId === panel?.waitingId ? panel?.name : undefined,
    onOpenSettings: () => open('settings'),
    onClosePanel: () => setPanel(undefined),
    onShare: meeting && onShare,
    handleEndPressed,
    quitCall,
  }
}
