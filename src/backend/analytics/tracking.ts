/*
 * Builds analytics reports and hands them to one sender that logs a failure instead of passing it
 * on. The helpers differ in whom a report names (the signed-in user, a funnel id or a fixed text)
 * and in which properties they merge in. Session and store are read at the moment of the call, so
 * a report describes whoever is signed in then.
 */
import {type AnalyticsEvent, UtilitiesApi} from '@/api-clients/utilities'
import {createClient} from '@/backend/http/create-client'
import {logger} from '@/core/logger'
import {disableTracking} from '@/core/settings/environment'
import {
  selectOrganizationUuid,
  selectPhoneNumberSnippet,
  selectRoleIndependentUserUuid,
} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {sessionHolder} from '@/state/store/session-holder'
import {getState} from '@/state/store/store-access'
import {getBaseProperties} from './device-properties'
import type {ReportedCall, TrackingEventName} from './tracking-event-names'

export type Properties = AnalyticsEvent['properties']

/** The device, the workspace and the user. */
export const getDefaultProperties = (): Properties => {
  const state = getState()
  // Without a state the keys for workspace and user are absent, not empty.
  if (!state) return getBaseProperties()
  const {customerId, customerName, id, name} = selectOrganization(state)
  return {
    ...getBaseProperties(),
    CustomerId: customerId,
    CustomerName: customerName,
    WorkspaceId: id ?? selectOrganizationUuid(state),
    WorkspaceName: name ?? '',
    RoleIndependentUserId: selectRoleIndependentUserUuid(state) ?? '',
    PhoneNumberSnippet: selectPhoneNumberSnippet(state) ?? '',
  }
}

const utilitiesApi = createClient(UtilitiesApi)

/** Never fails: no user has to wait for, or hear of, a report. */
const send = async (report: AnalyticsEvent, track = utilitiesApi.track) => {
  // Stops reports of both routes, as the sign-up one also passes through here.
  if (disableTracking) return
  try {
    await track({report})
  } catch (error) {
    logger.warn(`Error Tracking Event: ${report.event}. Error message: ${error}.`)
  }
}

export const trackingEvent = (event: AnalyticsEvent & {event: TrackingEventName}) => send(event)
/** For the steps of the sign-up, before there is a user. */
export const trackingAnonymousEvent = (event: AnalyticsEvent & {event: TrackingEventName}) =>
  send(event, utilitiesApi.trackSignUp)

/** Reports what the signed-in user did; nothing when nobody is signed in. */
export const trackingEventHelper = async (
  event: TrackingEventName,
  properties: Properties = {},
) => {
  const userId = sessionHolder.getUserId()
  if (!userId) return
  // The later spread wins: a WorkspaceId given by the caller replaces the default one.
  await trackingEvent({event, userId, properties: {...getDefaultProperties(), ...properties}})
}

/**
 * The FunnelId goes out twice, as the user id and among the properties. Without one the user id is
 * undefined, and the report is still sent.
 */
export const trackingAnonymousEventHelper = (
  event: TrackingEventName,
  properties: Properties & {FunnelId?: string},
) =>
  trackingAnonymousEvent({
    event,
    userId: properties.FunnelId,
    properties: {...getBaseProperties(), ...properties},
  })

/**
 * Takes the ordinary route, not the one for sign-up, and reads neither session nor store.
 */
export const trackingFullyAnonymousEventHelper = (
  event: TrackingEventName,
  properties: Properties = {},
) =>
  trackingEvent({
    event,
    userId: 'NOT_SIGNED_IN',
    properties: {...getBaseProperties(), ...properties},
  })

/** Reports the outcome of a request. Here the default properties win over those given. */
export const trackApiCall = async (
  event: `${ReportedCall}_MOBILE_${'SUCCESS' | 'ERROR'}`,
  properties: Properties = {},
) => {
  const userId = sessionHolder.getUserId()
  if (!userId) return
  // Calls send directly, since the replaced name is a plain string. For a patient,
  // USER_X_MOBILE_ERROR would become INDIVIDUAL_X_MOBILE_ERROR; a name without USER stays as it
  // is.
  await send({
    event: event.replace('USER', sessionHolder.isIndividual() ? 'INDIVIDUAL' : 'REPRESENTATIVE'),
    userId,
    properties: {...properties, ...getDefaultProperties()},
  })
}
