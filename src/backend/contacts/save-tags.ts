import {outdateAnswers} from '@/backend/guards/answer-order'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {applyChanges, changesBetween, type ListChanges} from '@/backend/guards/list-changes'
import {createQueue} from '@/core/async/queue'
import {updateCurrentContact} from '@/state/contacts'
import {draftPlace} from '@/state/drafts'
import type {Dispatch} from '@/state/store/store-access'
import {convertIndividual} from './convert-contact'
import {getOrganizationIndividuals, type Individual, updateTags} from './individuals'

interface Edited {
  tags: string[]
  /** Since the server had them all. */
  changes: ListChanges
}

const placeOf = ({individualId}: Individual) =>
  draftPlace<Edited>({what: 'tags', about: individualId})

/** How a patient's tags were left, while the server doesn't know it yet. */
export const readUnsavedTags = (patient: Individual) => placeOf(patient).read()?.tags

const save = async (patient: Individual, changes: ListChanges) => {
  const individuals = await getOrganizationIndividuals(patient)
  const {tags = []} = individuals.find(({id}) => id === patient.individualId) ?? {}
  return updateTags({...patient, tags: applyChanges(tags, changes)})
}

const inTurn = createQueue()

/**
 * Saves what somebody has changed in the list that was shown. Quick changes go out one after another, and of several
 * that wait only the last: it holds those before. Fails when that one could not be saved.
 */
export const saveTags = (
  dispatch: Dispatch,
  patient: Individual,
  {shown, tags}: {shown: string[]; tags: string[]},
) => {
  const place = placeOf(patient)
  const changes = {...place.read()?.changes, ...changesBetween(shown, tags)}
  const edited = {tags, changes}
  place.keep(edited)
  // Drafts that another tab keeps meanwhile bring this one anew, too.
  const isNewest = () => JSON.stringify(place.read()) === JSON.stringify(edited)

  return inTurn(async () => {
    if (!isNewest()) return
    try {
      const record = await withOrganizationInvariant(save(patient, changes))
      const {id, tags: saved, searchableLowerCase} = convertIndividual(record)
      outdateAnswers('contacts')
      dispatch(updateCurrentContact({id, tags: saved, searchableLowerCase}))
      if (isNewest()) place.keep()
    } catch (error) {
      if (!isNewest()) return
      // Behind a PIN lock nobody hears of a failure: the patient's details try again when they are opened.
      if (!isViolatedInvariantError(error)) place.keep()
      throw error
    }
  })
}
