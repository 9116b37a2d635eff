/*
 * Gives each analytics event a function of its own, so that callers needn't know its name on the
 * server or how the user is found. Some pass a user id straight to trackingEvent; the others leave
 * that to one of three helpers, which differ in how anonymous the report is. Small builders make
 * the trackers that share a pattern. User and role are read from the session when something is
 * tracked, not when the module loads, so trackers built once also suit a later login.
 */
import {logger} from '@/core/logger'
import {sessionHolder} from '@/state/store/session-holder'
import {
  getDefaultProperties,
  type Properties,
  trackingAnonymousEventHelper,
  trackingEvent,
  trackingEventHelper,
  trackingFullyAnonymousEventHelper,
} from './tracking'
import {type TrackingEventName, TrackingEventNames} from './tracking-event-names'
import {getQueryParameter, getUtmProperties} from './utm-properties'

// Nobody waits for these reports, and none of them fails.

const byRole = (individualEvent: TrackingEventName, representativeEvent: TrackingEventName) =>
  sessionHolder.isIndividual() ? individualEvent : representativeEvent

/**
 * The title stands after the defaults and would win over one of the same name; in the article and
 * video trackers below, the defaults win.
 */
export const trackArticle = (articleTitle: string) =>
  trackingEvent({
    event: byRole(
      TrackingEventNames.READ_ARTICLE_INDIVIDUAL_MOBILE_SUCCESS,
      TrackingEventNames.READ_ARTICLE_REPRESENTATIVE_MOBILE_SUCCESS,
    ),
    userId: sessionHolder.getUserId(),
    properties: {...getDefaultProperties(), articleTitle},
  })

/**
 * Makes a tracker from a pair of events. Both names are fixed at once, but byRole chooses between
 * them at each call.
 */
const reading =
  (individualEvent: TrackingEventName, representativeEvent: TrackingEventName) =>
  async (properties: Properties) => {
    const userId = sessionHolder.getUserId()
    // Without a user the event is dropped with a warning, and the caller's promise still resolves.
    if (!userId) return logger.warn('No user id available')
    // The defaults are spread last, so callers can't replace them: a WorkspaceId of "forged"
    // leaves as the id of the open workspace.
    await trackingEvent({
      event: byRole(individualEvent, representativeEvent),
      userId,
      properties: {...properties, ...getDefaultProperties()},
    })
  }

export const trackArticleOpened = reading(
  TrackingEventNames.INDIVIDUAL_ARTICLE_OPENED_SUCCESS,
  TrackingEventNames.REPRESENTATIVE_ARTICLE_OPENED_SUCCESS,
)
export const trackArticleClosed = reading(
  TrackingEventNames.INDIVIDUAL_ARTICLE_CLOSED_SUCCESS,
  TrackingEventNames.REPRESENTATIVE_ARTICLE_CLOSED_SUCCESS,
)
export const trackVideoOpened = reading(
  TrackingEventNames.INDIVIDUAL_VIDEO_OPENED_SUCCESS,
  TrackingEventNames.REPRESENTATIVE_VIDEO_OPENED_SUCCESS,
)
export const trackVideoClosed = reading(
  TrackingEventNames.INDIVIDUAL_VIDEO_CLOSED_SUCCESS,
  TrackingEventNames.REPRESENTATIVE_VIDEO_CLOSED_SUCCESS,
)

/**
 * The id comes from the caller and not from the session. The defaults win over properties of the
 * same name here too.
 */
export const trackProOnboardingShares = (properties: Properties, userId: string) =>
  trackingEvent({
    event: TrackingEventNames.DOOR_LINK_SHARED,
    userId,
    properties: {...properties, ...getDefaultProperties()},
  })

/** Settles once the report is sent, for a caller that is about to leave the page. */
export const trackLoginRepresentative = (event: TrackingEventName, userId: string) =>
  trackingEvent({event, userId, properties: getDefaultProperties()})

export const trackFormCompleted = (userId: string) =>
  trackingEvent({
    event: TrackingEventNames.FORM_COMPLETED_MOBILE_SUCCESS,
    userId,
    properties: getDefaultProperties(),
  })

/**
 * Only "button" selects the button's event; a call with another source, or with none, counts as
 * the modal.
 */
export const trackSharedWhatsappMeeting = (source?: string) =>
  trackingEventHelper(
    source === 'button'
      ? TrackingEventNames.REPRESENTATIVE_SHARED_WHATSAPP_MEETING_BUTTON
      : TrackingEventNames.REPRESENTATIVE_SHARED_WHATSAPP_MEETING_MODAL,
  )

export const trackPatientOnboardingMeetingDecision = (decision: 'accept' | 'reschedule') =>
  trackingEventHelper(TrackingEventNames.PATIENT_ONBOARDING_MEETING_DECISION, {decision})

/**
 * Returns a function, so that nothing is sent while the module loads. That function takes no
 * arguments: what a press handler passes along doesn't end up in the report.
 */
const signedIn = (event: TrackingEventName) => () => trackingEventHelper(event)

export const trackVideoCallLinkShared = signedIn(TrackingEventNames.VIDEO_CALL_LINK_SHARED)
export const trackPendingMeetingGuest = signedIn(TrackingEventNames.MEETING_JOIN_REQUEST_PENDING)
export const trackApprovedMeetingGuest = signedIn(TrackingEventNames.MEETING_JOIN_REQUEST_APPROVED)
export const trackRepresentativeContactImport = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_IMPORT,
)
export const trackRepresentativeContactAddManual = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_MANUAL,
)
export const trackRepresentativeInviteMeetingStarted = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_INVITE_MEETING_STARTED,
)
export const trackRepresentativeInviteMeetingEnded = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_INVITE_MEETING_ENDED,
)
export const trackRepresentativeInviteChatStarted = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_INVITE_CHAT_STARTED,
)
export const trackRepresentativeInviteChatEnded = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_INVITE_CHAT_ENDED,
)
export const trackRepresentativeResendInvite = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_RESEND_INVITE,
)
export const trackRepresentativeEditInvitationMessage = signedIn(
  TrackingEventNames.REPRESENTATIVE_AAPAA_FUNNEL_EDIT_INVITATION_MESSAGE,
)

/**
 * This tracker and the next one use the fully anonymous helper even if somebody is signed in.
 */
export const trackGuestCallMeetingLinkOnClipboard = () =>
  trackingFullyAnonymousEventHelper(TrackingEventNames.GUEST_CALL_MEETING_LINK_CLIPBOARD)
export const trackGuestCallJoinCall = () =>
  trackingFullyAnonymousEventHelper(TrackingEventNames.GUEST_CALL_JOIN_CALL)

/**
 * The order settles conflicts: properties may replace the user agent, and the utm values win over
 * both. Where there is no navigator, UserAgent is undefined.
 */
const withOrigin = (properties: Properties) => ({
  UserAgent: globalThis.navigator?.userAgent,
  ...properties,
  ...getUtmProperties(),
})

/**
 * Shares its properties with the representative's tracker below, but has an event of its own and
 * goes through the anonymous helper.
 */
export const trackAnonymousOnboardingEvent = (properties: Properties) =>
  trackingAnonymousEventHelper(TrackingEventNames.ONBOARDING_STEP_ANONYMOUS, withOrigin(properties))

export const trackRepresentativeOnboardingEvent = (properties: Properties) =>
  trackingEventHelper(TrackingEventNames.REPRESENTATIVE_ONBOARDING_STEP, withOrigin(properties))

/**
 * For example, "/pro/contacts?a=1" is reported with the section "pro" and the subsection
 * "contacts", while "/abcd-efgh-ijkl/x9Y_2" is cut to "/abcd-efgh-ijkl" and has no subsection.
 */
export const trackDeepLinking = async (address?: string | null) => {
  if (!address) return
  const {pathname, search} = new URL(address)
  // The bare start page isn't worth a report, but with a query it is sent, as that may name a
  // source.
  if (pathname === '/' && !search) return
  // Behind the meeting's id, a guest's link names the invitation, which lets in whoever has it.
  const path = pathname.replace(/^(\/\w{4}-\w{4}-\w{4})\/.*/, '$1')
  // Split from the shortened path and not from pathname, or the subsection would bring the
  // invitation back. The leading slash yields an empty first piece, which the filter removes.
  const [section, subsection] = path.split('/').filter(Boolean)
  // A link can be opened while nobody is signed in; it is then reported without a user.
  const track = sessionHolder.getUserId() ? trackingEventHelper : trackingFullyAnonymousEventHelper
  await track(TrackingEventNames.DEEP_LINKING, {
    Source: getQueryParameter(search, 'source'),
    Path: path,
    Section: section,
    Subsection: subsection,
  })
}
