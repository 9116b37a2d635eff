import {sessionHolder} from '@/state/store/session-holder'
import {type Properties, trackApiCall} from './tracking'
import type {ReportedCall} from './tracking-event-names'

/** Tells the analytics server how a call ended. */
export const reportOutcome = async <Answer>(
  event: ReportedCall,
  call: Promise<Answer>,
  properties?: Properties,
) => {
  const userId = sessionHolder.getUserId()
  const report = (outcome: 'SUCCESS' | 'ERROR') => {
    // Somebody else may have signed in since the call was made.
    if (userId !== sessionHolder.getUserId()) return
    // Later, so that the caller goes on first.
    setTimeout(trackApiCall, 0, `${event}_MOBILE_${outcome}`, properties)
  }
  try {
    const answer = await call
    report('SUCCESS')
    return answer
  } catch (error) {
    report('ERROR')
    throw error
  }
}
