import type {GuestInvitation} from '@/api-clients/meetings/GuestApi'
import type {Contact} from '@/state/records/contact'

export type Person = Pick<Contact, 'id' | 'firstName' | 'lastName' | 'phoneNumber'>

interface People<Somebody = Person> {
  /** The ids of patients and guests. */
  participants: string[]
  /** Those whom the workspace doesn't know. Whoever was taken out again stays on offer. */
  guests: Somebody[]
}

/** A new appointment, as it is written. */
export interface Appointment extends People {
  title: string
  /** Local, as the field shows it. Empty while that holds no date. */
  startTime: string
  /** In minutes. */
  duration?: number
  /** What the invited people read first. */
  message?: string
  /** The time is free, or was chosen all the same. */
  isAgreed?: boolean
  page?: InvitationPage
}

/** What invited people will see, as the server has made it for what was written by then. */
export interface InvitationPage {
  url: string
  /** Of the one person invited. */
  phoneNumber: string
}

/** What was found out and made for the old facts doesn't hold for the new ones. */
export const changeAppointment = (
  appointment: Appointment,
  changes: Partial<Appointment>,
): Appointment => ({...appointment, isAgreed: false, page: undefined, ...changes})

/** Adds people who don't take part yet. Somebody who was typed in before may have another name now. */
export const addGuests = (appointment: Appointment, added: Person[]) => {
  const numbers = added.map(({phoneNumber}) => phoneNumber)
  return changeAppointment(appointment, {
    participants: [...appointment.participants, ...added.map(({id}) => id)],
    guests: [
      ...appointment.guests.filter(({phoneNumber}) => !numbers.includes(phoneNumber)),
      ...added.map(({id, firstName, lastName, phoneNumber}) => ({
        id,
        firstName,
        lastName,
        phoneNumber,
      })),
    ],
  })
}

/** The participants, as far as they are known: patients may still be loading. */
export const findParticipants = <Somebody extends Person>(
  {participants, guests}: People<Somebody>,
  patients: Somebody[],
) => participants.flatMap(id => [...guests, ...patients].find(person => person.id === id) ?? [])

/** As the servers take them: they know their own patients, and only the numbers of everybody else. */
export const toGuests = ({participants, guests}: People): GuestInvitation[] =>
  participants.map(id => {
    const guest = guests.find(person => person.id === id)
    if (!guest) return {individualUuid: id}
    const {firstName, lastName, phoneNumber} = guest
    return {firstName, lastName, phoneNumber}
  })
