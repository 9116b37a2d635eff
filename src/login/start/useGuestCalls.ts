import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {PARAMETER_LEFT_MEETING} from '@/core/settings/constants'
import {type LOGIN, MEETING_CALL} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {sessionHolder} from '@/state/store/session-holder'
import {findCopiedMeeting} from './copied-meeting'
import {useLaterValue} from './useLaterValue'

export type StartProps = ScreenProps<typeof LOGIN>

/** Offers guests the call that they have just left, and on phones one whose link they have copied. */
export const useGuestCalls = ({navigation, route}: StartProps) => {
  const showLeftMeeting = useShowActionModal('LeftMeetingAsGuest')
  const showJoinCall = useShowActionModal('JoinCallAsGuest')

  const offerToRejoin = async (meetingId: string) => {
    const {status} = await showLeftMeeting()
    const {personalInvitationId} = route.params ?? {}
    if (status === 'responded') navigation.navigate(MEETING_CALL, {meetingId, personalInvitationId})
  }
  // Whoever came by a link sees this screen for the first time after the call.
  useLaterValue(route.params?.[PARAMETER_LEFT_MEETING], offerToRejoin, true)

  return async () => {
    if (sessionHolder.hasSession()) return
    const meeting = await findCopiedMeeting()
    if (meeting && (await showJoinCall()).status === 'responded') {
      navigation.navigate(MEETING_CALL, meeting)
    }
  }
}
