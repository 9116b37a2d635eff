import {OrganizationRepresentativesApi} from '@/api-clients/organizations'
import {load} from '@/backend/guards/load'
import {baseUrl, getRequest, joinPath, options} from '@/backend/http'
import {createClient} from '@/backend/http/create-client'
import {ErrorCode} from '@/state/error'
import {
  representativeFailure,
  representativeLoading,
  representativeSuccess,
} from '@/state/representative'
import {
  representativesFailure,
  representativesLoading,
  representativesSuccess,
} from '@/state/representatives'
import type {Dispatch} from '@/state/store/store-access'
import {convertRepresentative, type RepresentativeRecord} from './convert-contact'

export const {patchOrgRepInOrganization: updateOrganizationRepresentative} = createClient(
  OrganizationRepresentativesApi,
  '/organizations',
)

const representativesUrl = (organizationId: string, representativeId?: string) =>
  joinPath(baseUrl, 'organizations', organizationId, 'representatives', representativeId)

const getRepresentative = async (organizationId: string, representativeId: string) => {
  const url = representativesUrl(organizationId, representativeId)
  return convertRepresentative(await getRequest<RepresentativeRecord>(url, undefined, options))
}

/** Loads the signed-in representative's own record. */
export const fetchRepresentative = (
  dispatch: Dispatch,
  {organizationId, representativeId}: {organizationId: string; representativeId: string},
) =>
  load(dispatch, {
    what: 'representative',
    organizationId,
    begin: representativeLoading,
    ask: () => getRepresentative(organizationId, representativeId),
    store: representativeSuccess,
    fail: representativeFailure,
    errorCode: ErrorCode.FailedToFetchOrgRep,
  })

const getRepresentatives = async (organizationId: string) => {
  const url = representativesUrl(organizationId)
  const records = await getRequest<RepresentativeRecord[]>(url, undefined, options)
  return records.map(record => convertRepresentative(record))
}

/** Loads everybody who works in the workspace. */
export const fetchRepresentatives = (dispatch: Dispatch, organizationId: string) =>
  load(dispatch, {
    what: 'representatives',
    organizationId,
    begin: representativesLoading,
    ask: () => getRepresentatives(organizationId),
    store: representativesSuccess,
    fail: representativesFailure,
    errorCode: ErrorCode.FailedToFetchRepresentatives,
  })
