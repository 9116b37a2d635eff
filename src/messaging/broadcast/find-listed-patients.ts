import {
  filterContactsByScoreUtil,
  sortContactsByFirstName,
} from '@/components/contacts/contact-search'
import type {Contact} from '@/state/records/contact'

const groupOf = ({type, assignedReps = [], assignedToCurrentRep}: Contact) => {
  if (type === 'representative' || !assignedReps.length) return 0
  return assignedToCurrentRep ? 1 : 2
}

/** Whom a search finds, or all: first nobody's patients, then one's own, then the colleagues'. */
export const findListedPatients = (patients: Contact[], keywords: string[]) => {
  const found = keywords.length
    ? filterContactsByScoreUtil(patients, keywords)
    : sortContactsByFirstName(patients)
  return found.sort((a, b) => groupOf(a) - groupOf(b))
}
