import {sessionHolder} from '@/state/store/session-holder'
import {ViolatedInvariantError, withOrganizationInvariant} from './invariants'

/**
 * Loads what belongs to one workspace. It counts only while the same person has that workspace open, from the call to
 * the answer: background chains may get to a load when another workspace is open already.
 */
export const withOpenOrganization = async <T>(organizationId: string, load: () => Promise<T>) => {
  const openId = sessionHolder.getOrganizationId()
  if (organizationId !== openId) {
    throw new ViolatedInvariantError(`Invariant violated: ${organizationId} vs ${openId}`)
  }
  return withOrganizationInvariant(load())
}
