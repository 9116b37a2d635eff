import {
  type OrganizationRepresentativePatch,
  OrganizationRepresentativesApi,
} from '@/api-clients/organizations'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {withOpenOrganization} from '@/backend/guards/with-open-organization'
import {baseUrl, getRequest, joinPath, options} from '@/backend/http'
import {createClient} from '@/backend/http/create-client'
import {logger} from '@/core/logger'
import {ErrorCode, updateError} from '@/state/error'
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

const representativesApi = createClient(OrganizationRepresentativesApi, '/organizations')

export const updateOrganizationRepresentative = (
  organizationId: string,
  representativeUuid: string,
  organizationRepresentativePatch: OrganizationRepresentativePatch,
) =>
  representativesApi.patchOrgRepInOrganization({
    organizationId,
    representativeUuid,
    organizationRepresentativePatch,
  })

/** All of the workspace, or the one with that id. */
const getOrganizationRepresentatives = <Answer>(
  organizationId: string,
  representativeId?: string,
) =>
  getRequest<Answer>(
    joinPath(baseUrl, 'organizations', organizationId, 'representatives', representativeId),
    undefined,
    options,
  )

/** Loads the signed-in representative's own record. */
export const fetchRepresentative = async (
  dispatch: Dispatch,
  organizationId: string,
  representativeId: string,
) => {
  try {
    const record = await withOpenOrganization(organizationId, () => {
      dispatch(representativeLoading())
      return getOrganizationRepresentatives<RepresentativeRecord>(organizationId, representativeId)
    })
    const representative = convertRepresentative(record)
    dispatch(representativeSuccess(representative))
    return representative
  } catch (error) {
    if (!isViolatedInvariantError(error)) {
      logger.info(`Failed to fetch representative ${error}`)
      dispatch(representativeFailure(error))
      dispatch(updateError(ErrorCode.FailedToFetchOrgRep))
    }
    throw error
  }
}

/** Loads everybody who works in the workspace. Gives nothing when it isn't open any more. */
export const fetchRepresentatives = async (dispatch: Dispatch, organizationId: string) => {
  try {
    const records = await withOpenOrganization(organizationId, () => {
      dispatch(representativesLoading())
      return getOrganizationRepresentatives<RepresentativeRecord[]>(organizationId)
    })
    const representatives = records.map(record => convertRepresentative(record))
    dispatch(representativesSuccess(representatives))
    return representatives
  } catch (error) {
    if (isViolatedInvariantError(error)) return
    logger.info(`Failed to fetch representatives ${error}`)
    dispatch(representativesFailure(error))
    dispatch(updateError(ErrorCode.FailedToFetchRepresentatives))
    throw error
  }
}
