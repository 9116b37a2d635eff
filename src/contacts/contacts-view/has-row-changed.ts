import type {Contact} from '@/state/records/contact'

const assignedRepsChanged = ({assignedRepsMap, ...drawn}: Contact, {assignedReps = []}: Contact) =>
  assignedReps.length !== (drawn.assignedReps ?? []).length ||
  assignedReps.some(({id}) => !assignedRepsMap?.has(id))

/** What a row shows, besides the representatives. */
const shown = [
  'firstName',
  'lastName',
  'nin',
  'phoneNumber',
  'latestMessageTime',
  'numberOfUnreadMessages',
  'resolved',
  'invited',
] as const

/** Every refresh brings all patients anew. A row is drawn again only when it has something new to show. */
export const hasRowChanged = (drawn: Contact, next: Contact) => {
  if (drawn === next) return false
  // A list may give the row of one person to another.
  if (drawn.id !== next.id) return true
  if (next.type === 'requester') return false
  if (!drawn.signedIn || !next.signedIn) return true
  return shown.some(key => drawn[key] !== next[key]) || assignedRepsChanged(drawn, next)
}
