import {draftPlace} from '@/state/old-drafts'
import type {Contact} from '@/state/records/contact'

/** What somebody has entered for a new appointment. */
interface KeptAppointment {
  /** The one person whom the screen was opened for. */
  invitedId?: string
  title: string
  startTime?: string
  duration?: number
  participants: Pick<Contact, 'id' | 'firstName' | 'lastName' | 'phoneNumber'>[]
}

/** Keeps it over a PIN lock and a reload, until it is made or given up. */
export const keptAppointment = () => draftPlace<KeptAppointment>({what: 'appointment'})
