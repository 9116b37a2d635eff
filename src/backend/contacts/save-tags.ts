import {outdateAnswers} from '@/backend/guards/answer-order'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {createQueue} from '@/core/async/queue'
import {updateCurrentContact} from '@/state/contacts'
import {draftPlace} from '@/state/drafts'
import type {Dispatch} from '@/state/store/store-access'
import {convertIndividual} from './convert-contact'
import type {Individual} from './individuals'
import {updateTags} from './individuals'

const placeOf = ({individualId}: Individual) =>
  draftPlace<string[]>({what: 'tags', about: individualId})

/** How a patient's tags were left, while the server doesn't know it yet. */
export const readUnsavedTags = (patient: Individual) => placeOf(patient).read()

const inTurn = createQueue()

/**
 * Saves the whole list. Quick changes go out one after another, and of several that wait only the last: each holds
 * those before. Fails when that one could not be saved.
 */
export const saveTags = (dispatch: Dispatch, patient: Individual, tags: string[]) => {
  const place = placeOf(patient)
  place.keep(tags)
  const isNewest = () => place.read() === tags

  return inTurn(async () => {
    if (!isNewest()) return
    try {
      const record = await withOrganizationInvariant(updateTags({...patient, tags}))
      const {id, tags: saved, searchableLowerCase} = convertIndividual(record)
      outdateAnswers('contacts')
      dispatch(updateCurrentContact({id, tags: saved, searchableLowerCase}))
    } catch (error) {
      if (isNewest()) throw error
    } finally {
      if (isNewest()) place.keep()
    }
  })
}
