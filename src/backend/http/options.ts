import {sessionHolder} from '@/state/store/session-holder'
import type {Metrics, RequestOptions} from './request'
import {sessionHooks} from './session-hooks'
import {trackApiCall} from './tracking'

const recordOutcome = (outcome: 'SUCCESS' | 'ERROR', metrics?: Metrics) => {
  if (!metrics?.event || metrics.userId === undefined) return
  // Somebody else has signed in since the call was made.
  if (metrics.userId && metrics.userId !== sessionHolder.getUserId()) return
  // Later, so that the caller goes on first.
  setTimeout(trackApiCall, 0, `${metrics.event}_MOBILE_${outcome}`, metrics.properties)
}

/** The hooks of everyday calls. A caller that wants the call reported gives a copy with `metrics`. */
export const options: RequestOptions = {
  ...sessionHooks,
  onResponse: metrics => recordOutcome('SUCCESS', metrics),
  onError(error, metrics) {
    recordOutcome('ERROR', metrics)
    sessionHooks.onError(error)
  },
}
