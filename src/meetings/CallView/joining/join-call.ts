import type {MeetingJoiningInfo} from '@/api-clients/meetings/JoiningRequestApi'
import {errorCodeOf, isNotFound} from '@/api-clients/refusal'
import {trackPendingMeetingGuest} from '@/backend/analytics/trackers'
import {getJoiningRequest, joinMeeting} from '@/backend/meetings/meetings'
import {ensureRefreshedPasscodeToken} from '@/backend/session/refresh-passcode'
import {askAgain} from '@/core/async/ask-again'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {newUuid} from '@/core/device/new-uuid'
import {createStorageEntry} from '@/core/device/storage-entry'
import {videoServicePermissionGrantedAsync} from '@/core/device/video-service-permission'
import {logger} from '@/core/logger'
import {
  SYSTEM_MESSAGE_JOIN_MEETING_ELSEWHERE,
  SYSTEM_MESSAGE_JOIN_MEETING_ERROR,
  SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED,
  SYSTEM_MESSAGE_JOIN_MEETING_FULL,
  SYSTEM_MESSAGE_JOIN_MEETING_NOT_STARTED,
  SYSTEM_MESSAGE_JOIN_MEETING_REJECTED,
  SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS,
} from '@/core/settings/system-message-keys'
import {sessionHolder} from '@/state/store/session-holder'
import type {Visit} from './visit'

const ASKS_EVERY = 5_000
/** A link wakes phones up, which take a few seconds to find their network. */
const NETWORK_COMES_BACK = [300, 900, 2_000, 4_000]

/** The tab of this browser that has asked last. */
const newestTab = createStorageEntry<{id: string; call: string}>('DV_JOINING_TAB')

type VideoAdmission = MeetingJoiningInfo['videoSession']

/** How asking to join ended. */
type JoiningResult =
  | {status: 'joined'; videoSession: VideoAdmission}
  /** The banner says why. Only some reasons are worth staying for. */
  | {status: 'refused'; banner: string; stays: boolean}
  /** The person or the bot check said no. */
  | {status: 'abandoned'}

interface Options {
  meetingId: string
  personalInvitationId?: string
  visit: Visit
  /** Nothing when the person doesn't want to give one. */
  getName: () => Promise<string | undefined>
  /** Gives the proof that the server asks for, where it asks. */
  checkForBots: () => Promise<string | undefined>
  onRequested: (participantId?: string) => void
  /** Again with each look at the answer. */
  onWaiting: () => void
}

const refuse = (banner: string, stays = false): JoiningResult => ({
  status: 'refused',
  banner,
  stays,
})

const expired = refuse(SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED, true)

const refusals: Record<string, JoiningResult> = {
  MEETING_FULL: refuse(SYSTEM_MESSAGE_JOIN_MEETING_FULL),
  MEETING_NOT_YET_STARTED: refuse(SYSTEM_MESSAGE_JOIN_MEETING_NOT_STARTED, true),
  MEETING_ALREADY_FINISHED: expired,
}

/** Asks the host to be let in, and waits for the answer. */
export const joinCall = async (options: Options): Promise<JoiningResult> => {
  const {meetingId, personalInvitationId, visit} = options
  const {during} = visit
  if (!(await during(videoServicePermissionGrantedAsync()))) {
    logger.warn('no access to the camera and mic')
    // Whoever allows them in the browser then loads this page again.
    return refuse(SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS, true)
  }
  const name = await during(options.getName())
  if (!name) return {status: 'abandoned'}
  let proof: string | undefined
  try {
    proof = await during(options.checkForBots())
  } catch {
    return {status: 'abandoned'}
  }

  try {
    const tab = {
      id: newUuid(),
      call: `${meetingId} ${sessionHolder.getUserId() ?? personalInvitationId}`,
    }
    await during(newestTab.set(tab).catch(ignoreError))
    const ask = async () => {
      // Guests have no token that could have expired. But whoever has left meanwhile isn't announced to the host any more.
      await during(sessionHolder.hasSession() ? ensureRefreshedPasscodeToken() : Promise.resolve())
      return joinMeeting({
        id: meetingId,
        gRecaptchaResponse: proof,
        meetingJoiningRequest: {name, personalInvitationId},
      })
    }
    // A request whose answer was lost ends by itself, as nobody asks after it.
    let request = await during(askAgain(ask, NETWORK_COMES_BACK))
    const {participantId = '', joiningRequestToken = ''} = request
    options.onRequested(participantId)
    if (request.status === 'PENDING') trackPendingMeetingGuest()
    while (request.status === 'PENDING') {
      options.onWaiting()
      await during(timeout(ASKS_EVERY))
      const newest = await during(newestTab.get())
      // Only one waits, or the host would let in somebody twice, and once unseen.
      if (newest?.call === tab.call && newest.id !== tab.id) {
        return refuse(SYSTEM_MESSAGE_JOIN_MEETING_ELSEWHERE, true)
      }
      const last = request
      request = await during(
        getJoiningRequest({meetingId, participantId, joiningRequestToken}).catch(error => {
          // The meeting was deleted.
          if (isNotFound(error)) throw error
          return last
        }),
      )
    }
    if (request.status === 'ACCEPTED') {
      return {status: 'joined', videoSession: request.videoSession}
    }
    return refuse(
      request.status === 'REJECTED'
        ? SYSTEM_MESSAGE_JOIN_MEETING_REJECTED
        : SYSTEM_MESSAGE_JOIN_MEETING_FULL,
    )
  } catch (error) {
    const known = refusals[errorCodeOf(error) ?? '']
    if (known) return known
    if (isNotFound(error)) return expired
    logger.warn(`Error in joining the meeting: ${error}`)
    return refuse(SYSTEM_MESSAGE_JOIN_MEETING_ERROR)
  }
}
