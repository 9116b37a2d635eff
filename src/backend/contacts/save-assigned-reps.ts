/*
 * Saves who looks after a patient as a difference: what was changed between the shown list and the
 * chosen one is applied to the list that the chat group has now.
 */
import {applyChanges, changesBetween} from '@/backend/guards/list-changes'
import {getChatGroup} from '@/backend/messaging/chat-groups'
import type {Contact} from '@/state/records/contact'
import {assignReps} from './individuals'

interface Assignment {
  organizationId: string
  /** As they were shown. */
  patient: Pick<Contact, 'id' | 'assignedReps' | 'chatGroupId'>
  /** The ids of those who were chosen to look after the patient. */
  chosen: string[]
}

export const saveAssignedReps = async ({organizationId, patient, chosen}: Assignment) => {
  const {id, assignedReps: shown = [], chatGroupId} = patient
  const idsOf = (people: {id: string}[]) => people.map(person => person.id)
  const {assignedReps: stored = []} = chatGroupId ? await getChatGroup(chatGroupId) : {}
  // With Ann shown, Cleo chosen, and Ann and Ben stored, this gives Ben and Cleo.
  const assignedReps = applyChanges(idsOf(stored), changesBetween(idsOf(shown), chosen))
  await assignReps({organizationId, individualId: id, assignedReps})
}
