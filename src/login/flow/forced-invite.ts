import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {logger} from '@/core/logger'
import {getEnvironment} from '@/core/settings/environment'
import {selectUserLocalSettings} from '@/state/local-settings'
import {selectUserInfo} from '@/state/login-state'
import {selectPatientMeetings} from '@/state/meetings'
import type {RootState} from '@/state/store/root-reducer'

const day = 86_400_000
const newPatientWindow = () => (getEnvironment() === 'production' ? 30 : 1000) * day

/** Whether a meeting lies ahead is told by its status alone. */
export const getEarliestFutureMeeting = (meetings: Meeting[]) =>
  meetings
    .filter(({status}) => status === 'MEETING_NOT_YET_STARTED')
    .reduce<Meeting | undefined>(
      (earliest, meeting) =>
        earliest && earliest.startDateTime <= meeting.startDateTime ? earliest : meeting,
      undefined,
    )

/** A patient who was invited to an appointment first says whether it suits. */
export const shouldStartForcedInvitePatientOnboarding = (state: RootState) => {
  const user = selectUserInfo(state)
  if (!user) {
    logger.warn('no user in shouldStartForcedInvitePatientOnboarding')
    return false
  }
  const createdAt = user.createdAt ? new Date(user.createdAt).getTime() : 0
  return (
    getEarliestFutureMeeting(selectPatientMeetings(state)) !== undefined &&
    createdAt + newPatientWindow() >= Date.now() &&
    !selectUserLocalSettings(state)['patient-onboarding-completed']
  )
}
