/*
 * Works out what the details of a meeting show and does what their buttons ask: closing, sharing
 * and, after consent, deleting. The meeting comes in as a prop and isn't changed here, while its
 * clinic is looked up by the meeting's id, because the invitation carries that clinic's name and
 * time zone. Once the meeting is ongoing, an effect puts the call in the place of the screen. A
 * copied link is announced by a system message, and a failed deletion is left to useAttempt with
 * the message that fits.
 */
import {useNavigation} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import type {Organization} from '@/api-clients/organizations/Organization'
import {errorCodeOf} from '@/api-clients/refusal'
import {trackVideoCallLinkShared} from '@/backend/analytics/trackers'
import {deleteMeeting, getPublicMeetingDetails} from '@/backend/meetings/meetings'
import {useOrganizationLanguageTranslate} from '@/backend/workspace/organization-language'
import {getOrganization} from '@/backend/workspace/organizations'
import {KnownFailure} from '@/components/overlays/tell-failure'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {useBusy} from '@/core/async/useBusy'
import {shareText} from '@/core/device/share-text'
import {
  SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR,
  SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR,
  SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED,
} from '@/core/settings/system-message-keys'
import {formatMeetingDate, formatMeetingDateInClinic} from '@/core/text/format-meeting-date'
import {formatOrganizationName} from '@/core/text/organization-name'
import {formatToFullName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {isOngoing} from '@/meetings/meeting-facts'
import {shareMeetingOnWhatsApp} from '@/meetings/share-on-whatsapp'
import {openTab} from '@/navigation/open-tab'
import {MEETING_CALL, REPRESENTATIVE_MEETINGS} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectUserUuid} from '@/state/login-state'
import {selectMeetingsConfirmationEnabled} from '@/state/meetings'
import {selectOrganization} from '@/state/organization'
import {selectRepresentative} from '@/state/representative'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export interface MeetingDetailsProps {
  meeting: Meeting
  /** Instead of going to the appointments. */
  onClose?: () => void
  /** Called when the meeting is deleted, instead of going to the appointments. */
  quitCall?: () => void
  /** A meeting is not deleted under the people who are in its call. */
  hasCompany?: boolean
  /** Lies over a call, and so must not lead there. */
  isOverlay?: boolean
  /**
   * Only passed on to the sharing over WhatsApp.
   */
  isInstantCall?: boolean
}

/** The clinic that invites. A link leads to its meetings also while another one is open. */
const useClinicOf = (meetingId: string) => {
  // Stands in until the meeting's own clinic has been loaded, and remains if the lookup fails,
  // since its errors are swallowed.
  const open = useSelector(selectOrganization)
  const [other, setOther] = useState<Organization>()
  useEffect(() => {
    const load = async () => {
      const {organizationId} = await getPublicMeetingDetails({id: meetingId})
      // Spares the second request when the meeting belongs to the open clinic or comes without
      // one.
      if (organizationId && organizationId !== open.id) {
        setOther(await getOrganization(organizationId))
      }
    }
    load().catch(ignoreError)
  }, [meetingId, open.id])
  return other ?? open
}

/** Shares and deletes a meeting, and turns into its call when that opens. */
export const useMeetingDetails = ({
  meeting,
  onClose,
  quitCall,
  hasCompany = false,
  isOverlay = false,
  isInstantCall = false,
}: MeetingDetailsProps) => {
  const dispatch = useDispatch<Dispatch>()
  const navigation = useNavigation<Navigation>()
  const translate = useTranslate()
  // The invitation is read by guests and so is written in the organization's language; the user's
  // own serves when there is no translator for that.
  const translateForGuests = useOrganizationLanguageTranslate() ?? translate
  const userId = useSelector(selectUserUuid)
  const {firstName, lastName} = useSelector(selectRepresentative)
  const askConsent = useAskConsent()
  // While a deletion runs, isDeleting takes the delete button away through showDeleteButton.
  const [isDeleting, runOnce] = useBusy()
  const {id: meetingId = ''} = meeting
  const attempt = useAttempt({thing: meetingId})
  const isHere = useIsHere()

  const {name, timeZone} = useClinicOf(meetingId)
  // A boolean, so that the effect runs when the answer changes and not with every new object for
  // the same meeting.
  const leadsToCall = !isOverlay && isOngoing(meeting)
  useEffect(() => {
    // Not from beneath another screen: that may be another patient's call.
    if (leadsToCall && navigation.isFocused()) navigation.replace(MEETING_CALL, {meetingId})
  }, [leadsToCall, navigation, meetingId])

  // For the user's own eyes, and therefore without the clinic's time zone, which the invitation
  // below is given.
  const formattedDate = formatMeetingDate(meeting.startDateTime, meeting.expectedDurationMinutes)
  const toMeetings = () => openTab(navigation, REPRESENTATIVE_MEETINGS)

  const remove = async () => {
    // True only if the deletion went through, as the inner function either returns true or throws.
    // The message passed here is the one for failures that aren't known more closely.
    const isDeleted = await attempt(SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR, async () => {
      try {
        await deleteMeeting({tokenSubject: assertNonNull(userId), id: meetingId})
        return true
      } catch (error) {
        const isInUse = errorCodeOf(error) === 'PARTICIPANTS_CURRENTLY_IN_THE_MEETING'
        // Other errors go on to attempt as they are and get the generic message. A meeting with
        // people in it is turned into a KnownFailure instead, which brings a message of its own
        // that tells the user the reason.
        if (!isInUse) throw error
        throw new KnownFailure(SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR)
      }
    })
    // Inside a call quitCall takes the place of the way to the appointments. onClose plays no part
    // after a deletion.
    const leave = quitCall ?? toMeetings
    // Whoever has gone on stays there.
    if (isDeleted && isHere()) leave()
  }

  const handleRemoveMeeting = () =>
    askConsent({
      title: translate('DELETE_MEETING_PROMPT_TITLE'),
      message: translate('DELETE_MEETING_PROMPT_MESSAGE'),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      onConfirm: () => runOnce(remove),
    })

  const handleShareLink = () => {
    trackVideoCallLinkShared()
    // Everything in the text is meant for the guest: language, clinic and hour. An appointment at
    // 10:00 UTC in a clinic in Tokyo reads 7:00 PM, wherever the user is. A meeting without a link
    // leaves its place empty.
    const invitation = translateForGuests('SCHEDULED_MEETINGS_SHARED_INVITATION', {
      representativeName: formatToFullName(firstName, lastName),
      workspaceName: formatOrganizationName(name, translateForGuests),
      meetingDate: formatMeetingDateInClinic(
        meeting.startDateTime,
        meeting.expectedDurationMinutes,
        timeZone,
      ),
      link: meeting.link ?? '',
    })
    // The notice is due only for a copied text, which the result tells. As the second argument of
    // then, ignoreError takes the failures of shareText alone and not an error from showing the
    // notice.
    shareText(invitation).then(isCopied => {
      if (isCopied) dispatch(showSystemMessage(SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED))
    }, ignoreError)
  }

  // useSelector is called within this object, so no early return may be put above it. The delete
  // button needs three things at once: the user owns the meeting, there is no company in its call
  // and no deletion is running.
  return {
    formattedDate,
    confirmationEnabled: useSelector(selectMeetingsConfirmationEnabled),
    showDeleteButton: meeting.myRole === 'OWNER' && !hasCompany && !isDeleting,
    handleClose: onClose ?? toMeetings,
    handleRemoveMeeting,
    handleShareLink,
    handleWhatsAppShare: () => shareMeetingOnWhatsApp(meeting, isInstantCall, 'button', translate),
  }
}
