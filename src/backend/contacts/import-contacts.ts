import type {ImportedContact} from '@/api-clients/organizations/OrganizationIndividualsApi'
import {isRefused} from '@/api-clients/refusal'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {messagingService} from '@/backend/push'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {importContactsInProgress} from '@/state/contacts'
import type {Dispatch} from '@/state/store/store-access'
import {getImport, importIndividuals} from './individuals'
import {refreshContactsAndChatGroups} from './refresh-contacts-and-chat-groups'

/** In milliseconds. */
const everyday = {
  interval: 2_000,
  /** Without news for so long, the import is given up. */
  patience: 60_000,
}

/** Where no push messages tell of new patients. */
const showNewPatients = async (dispatch: Dispatch) => {
  if (await messagingService.isListening()) return
  await refreshContactsAndChatGroups(dispatch, {
    contacts: false,
    chatGroups: false,
    requesters: true,
  })
}

/** Asks until the import is done, and gives the number of people it has added. */
const followImport = async (
  dispatch: Dispatch,
  ids: {organizationId: string; importId: string},
  {interval, patience}: typeof everyday,
) => {
  let imported = 0
  let lastNews = Date.now()
  while (Date.now() - lastNews < patience) {
    await withOrganizationInvariant(timeout(interval))
    const {status, importedNum} = await withOrganizationInvariant(
      getImport(ids).catch(error => {
        // The server doesn't know it, or not this person. Everything else may pass.
        if (isRefused(error)) throw error
        return {status: '', importedNum: 0}
      }),
    )
    showNewPatients(dispatch).catch(ignoreError)
    if (status === 'DONE') return importedNum
    if (importedNum > imported) {
      imported = importedNum
      lastNews = Date.now()
    }
  }
  throw new Error('The import has stopped')
}

/**
 * Adds people as patients, which goes on whatever screen is open, and gives their number. It ends with the login, or when
 * another workspace is opened.
 */
export const importContacts = async (
  dispatch: Dispatch,
  {organizationId, contacts}: {organizationId: string; contacts: ImportedContact[]},
  times = everyday,
) => {
  dispatch(importContactsInProgress(true))
  try {
    const {id, status} = await withOrganizationInvariant(
      importIndividuals({organizationId, contacts}),
    )
    const isDone = status === 'DONE'
    if (isDone) showNewPatients(dispatch).catch(ignoreError)
    const count = isDone
      ? contacts.length
      : await followImport(dispatch, {organizationId, importId: id}, times)
    fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
    return count
  } finally {
    dispatch(importContactsInProgress(false))
  }
}
