import {searchContacts} from '@/components/contacts/contact-search'
import type {Contact} from '@/state/records/contact'

const groupOf = ({type, assignedReps = [], assignedToCurrentRep}: Contact) => {
  if (type === 'representative' || !assignedReps.length) return 0
  return assignedToCurrentRep ? 1 : 2
}

/** Whom a search finds, or all: first nobody's patients, then one's own, then the colleagues'. */
export const findListedPatients = (patients: Contact[], keywords: string[]) =>
  searchContacts(patients, keywords).sort((a, b) => groupOf(a) - groupOf(b))
