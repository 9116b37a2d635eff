import {outdateAnswers} from '@/backend/guards/answer-order'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {createQueue} from '@/core/async/queue'
import {updateCurrentContact} from '@/state/contacts'
import {draftPlace} from '@/state/drafts'
import type {Dispatch} from '@/state/store/store-access'
import {convertIndividual} from './convert-contact'
import {getOrganizationIndividuals, type Individual, updateTags} from './individuals'

interface Edited {
  tags: string[]
  /** What the person has added (true) or taken away (false) since the server last had it all. */
  changes: Record<string, boolean>
}

const placeOf = ({individualId}: Individual) =>
  draftPlace<Edited>({what: 'tags', about: individualId})

/** How a patient's tags were left, while the server doesn't know it yet. */
export const readUnsavedTags = (patient: Individual) => placeOf(patient).read()?.tags

/** The server takes whole lists only, and a colleague may just have changed this one. */
const save = async (patient: Individual, changes: Edited['changes']) => {
  const individuals = await getOrganizationIndividuals(patient)
  const stored = individuals.find(({id}) => id === patient.individualId)?.tags ?? []
  const added = Object.keys(changes).filter(tag => changes[tag] && !stored.includes(tag))
  const kept = stored.filter(tag => changes[tag] !== false)
  return updateTags({...patient, tags: [...kept, ...added]})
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
  const added = tags.filter(tag => !shown.includes(tag)).map(tag => [tag, true])
  const removed = shown.filter(tag => !tags.includes(tag)).map(tag => [tag, false])
  const changes = {...place.read()?.changes, ...Object.fromEntries([...added, ...removed])}
  const edited = {tags, changes}
  place.keep(edited)
  const isNewest = () => place.read() === edited

  return inTurn(async () => {
    if (!isNewest()) return
    try {
      const record = await withOrganizationInvariant(save(patient, changes))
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
