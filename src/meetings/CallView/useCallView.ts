import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import type {MeetingJoiningInfo} from '@/api-clients/meetings/JoiningRequestApi'
import {useAttempt} from '@/components/overlays/useAttempt'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {
  SYSTEM_MESSAGE_COPY_ERROR,
  SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED_PATIENT,
} from '@/core/settings/system-message-keys'
import {usePollForMeetingData} from '@/meetings/usePollForMeetingData'
import {keepOnlyCall} from '@/navigation/call-screens'
import {useRunningCall} from '@/navigation/running-call'
import {selectRole, selectUserInfo} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import type {CallViewProps} from './call-view-props'
import {useCallControls} from './useCallControls'
import {useEndOfCall} from './useEndOfCall'
import {useForegroundReset} from './useForegroundReset'
import {useJoiningRequestsHandler} from './useJoiningRequestsHandler'
import {useStayOnBack} from './useStayOnBack'

/** What lies over the call, and who was waiting to be let in when it was opened. */
interface Panel {
  name: 'details' | 'settings'
  waitingId?: string
}

/** The states of a call, from asking to join until the person has left. */
export const useCallView = ({navigation, route}: CallViewProps) => {
  const {meetingId = '', showDetails} = route.params ?? {}
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  const userInfo = useSelector(selectUserInfo)
  const isRepresentative = useSelector(selectRole) === 'ORGANIZATION_REPRESENTATIVE'
  const {isClosed, ...ending} = useEndOfCall({navigation, route})

  const controls = useCallControls(meetingId)
  const [videoSession, setVideoSession] = useState<MeetingJoiningInfo['videoSession']>()
  const [panel, setPanel] = useState<Panel | undefined>(showDetails ? {name: 'details'} : undefined)

  const {meeting} = usePollForMeetingData(meetingId)
  const isInCall = Boolean(videoSession) && !isClosed
  useStayOnBack(isInCall)
  useRunningCall(meetingId, isInCall)
  const requests = useJoiningRequestsHandler({meetingId, isHost: isRepresentative && isInCall})
  const waitingId = requests.incomingJoiningRequest?.participantId
  const open = (name: Panel['name']) => setPanel({name, waitingId})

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
    ...ending,
    meeting,
    videoSession,
    isClosed,
    isResetting: useForegroundReset(),
    chatDisplayName: userInfo?.firstNameAndLastName ?? '',
    controls,
    onJoined: async (admitted: MeetingJoiningInfo['videoSession']) => {
      keepOnlyCall(route.key)
      await controls.restore()
      setVideoSession(admitted)
    },
    /** It makes room for whoever asks to join after it was opened. */
    panel: !waitingId || waitingId === panel?.waitingId ? panel?.name : undefined,
    onOpenSettings: () => open('settings'),
    onClosePanel: () => setPanel(undefined),
    onShare: meeting && onShare,
  }
}
