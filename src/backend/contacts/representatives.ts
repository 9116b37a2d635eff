/*
 * Loads one representative, or the list of an organization's, into the store. Both ways hand
 * `load` the actions for beginning, success and failure together with the question for the server,
 * so the order of these steps lies in `load`. A change goes out through the client's own method,
 * and nothing here puts its answer into the store.
 */
import {OrganizationRepresentativesApi} from '@/api-clients/organizations/OrganizationRepresentativesApi'
import {load} from '@/backend/guards/load'
import {createClient} from '@/backend/http/create-client'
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
import {convertRepresentative} from './convert-contact'

const api = createClient(OrganizationRepresentativesApi, '/organizations')

/**
 * Called without `api` in front of it, so the method must not rely on `this`.
 */
export const {patchOrgRepInOrganization: updateOrganizationRepresentative} = api

/** Loads the signed-in representative's own record. */
export const fetchRepresentative = (
  dispatch: Dispatch,
  {organizationId, representativeId}: {organizationId: string; representativeId: string},
) =>
  load(dispatch, {
    what: 'representative',
    organizationId,
    begin: representativeLoading,
    // The conversion belongs to the question: a record that cannot be converted rejects it just as
    // a failed request does.
    ask: async () =>
      convertRepresentative(await api.getRepresentative({organizationId, representativeId})),
    store: representativeSuccess,
    fail: representativeFailure,
  })

/** Loads everybody who works in the workspace. */
export const fetchRepresentatives = (dispatch: Dispatch, organizationId: string) =>
  load(dispatch, {
    what: 'representatives',
    organizationId,
    begin: representativesLoading,
    ask: async () =>
      (await api.getRepresentatives({organizationId})).map(record => convertRepresentative(record)),
    store: representativesSuccess,
    fail: representativesFailure,
  })
