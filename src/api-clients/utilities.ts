import {dateTime, memberOf, model, plain, text} from './codec'
import {createApi, inBody, operation} from './operation'

/** A report of what somebody has done. */
export interface AnalyticsEvent {
  event: string
  userId?: string
  properties: Record<string, string | number | undefined>
}
const report = {report: inBody(plain<AnalyticsEvent>())}

export class UtilitiesApi extends createApi({
  /** The server's clock: that of the device may be wrong. */
  getTime: operation('GET /time', {}, memberOf('time', dateTime)),
  /** Takes the id of a representative as "individualId", too. */
  sendPushToken: operation('POST /pushToken', {
    device: inBody(model({individualId: text, pushToken: text})),
  }),
  track: operation('POST /tracking/track', report),
  /** For the steps of the sign-up, before there is a user. */
  trackSignUp: operation('POST /tracking/signup/track', report),
}) {}
