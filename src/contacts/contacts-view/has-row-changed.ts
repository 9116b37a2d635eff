import type {Contact} from '@/state/records/contact'

const assignedRepsChanged = ({assignedRepsMap, ...drawn}: Contact, {assignedReps = []}: Contact) =>
  assignedReps.length !== (drawn.assignedReps ?? []).length ||
  assignedReps.some(({id}) => !assignedRepsMap?.has(id))

/** Every refresh brings all patients anew. A row is drawn again only for news of its conversation. */
export const hasRowChanged = (drawn: Contact, next: Contact) => {
  if (drawn === next) return false
  // A list may give the row of one person to another.
  if (drawn.id !== next.id) return true
  if (next.type === 'requester') return false
  if (!drawn.signedIn || !next.signedIn) return true
  return (
    drawn.latestMessageTime !== next.latestMessageTime ||
    drawn.numberOfUnreadMessages !== next.numberOfUnreadMessages ||
    drawn.resolved !== next.resolved ||
    drawn.invited !== next.invited ||
    assignedRepsChanged(drawn, next)
  )
}
