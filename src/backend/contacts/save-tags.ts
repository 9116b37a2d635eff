/*
 * Reads a patient's tags afresh, applies the change and writes the whole list back, then puts the
 * server's answer into the store.
 */
import {applyChanges, type ListChanges} from '@/backend/guards/list-changes'
import {storeSaved} from '@/backend/guards/load'
import {createQueue} from '@/core/async/queue'
import {updateCurrentContact} from '@/state/contacts'
import type {Dispatch} from '@/state/store/store-access'
import {convertIndividual} from './convert-contact'
import {getOrganizationIndividuals, type Individual, updateTags} from './individuals'

/**
 * One queue serves all patients. Without it, two quick changes could read the same list, and the
 * later write would drop the earlier tag.
 */
const inTurn = createQueue()

/** Saves a change on top of what colleagues have made of the patient's tags. Quick changes go out one after another. */
export const saveTags = (dispatch: Dispatch, patient: Individual, changes: ListChanges) =>
  inTurn(async () => {
    const {organizationId} = patient
    const individuals = await getOrganizationIndividuals({organizationId})
    const {tags = []} = individuals.find(({id}) => id === patient.individualId) ?? {}
    const record = await updateTags({...patient, tags: applyChanges(tags, changes)})
    // The store gets the tags that the server has answered with, not those that were sent.
    const {id, tags: saved, searchableLowerCase} = convertIndividual(record)
    storeSaved(dispatch, {
      what: 'contacts',
      organizationId,
      action: updateCurrentContact({id, tags: saved, searchableLowerCase}),
    })
  })
