import {shallowEqual} from 'react-redux'
import type {UnknownAction} from 'redux'

import type {Navigation} from '@/navigation/types'
import {selectCurrentContact, selectNewContact} from '@/state/contacts'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {selectMeetingCreationState, selectParticipantsFromContacts} from '@/state/meetings'
import {draftPlace} from '@/state/old-drafts'
import type {RootState} from '@/state/store/root-reducer'

/** What somebody is invited to. */
export type Variant = 'chat' | 'appointment'

/** Who invites whom, and to what. A page or an answer counts only as long as this is the same. */
export interface Invitation {
  from: string
  to: string
  appointment: string
  /** Of the one person invited. */
  phoneNumber: string
}

const selectInvitees = (state: RootState, variant?: string) => {
  if (variant === 'appointment') return selectParticipantsFromContacts(state)
  const person = selectNewContact(state) ?? selectCurrentContact(state)
  return variant === 'chat' && person ? [person] : []
}

/** The invitation that the store holds now; nothing when nobody is chosen. */
export const selectInvitation = (state: RootState, variant?: string): Invitation | undefined => {
  const invitees = selectInvitees(state, variant)
  const meeting = selectMeetingCreationState(state)
  if (!invitees.length) return
  if (variant === 'appointment' && meeting.status === 'not-started') return
  return {
    from: `${selectUserUuid(state)} ${selectOrganizationUuid(state)}`,
    to: invitees.map(person => ('id' in person ? person.id : person.phoneNumber)).join(' '),
    appointment: variant === 'appointment' ? JSON.stringify(meeting) : '',
    phoneNumber: (invitees.length === 1 && invitees[0]?.phoneNumber) || '',
  }
}

export const isSameInvitation = (one?: Invitation, other?: Invitation) => shallowEqual(one, other)

const messagePlace = ({to, appointment}: Invitation) =>
  draftPlace<string>({what: `invitation to ${appointment ? 'an appointment' : 'chat'}`, about: to})

let page: {url: string; invitation: Invitation} | undefined

/** Keeps the message that somebody has changed, until it is sent. A page that was made before has the old one. */
export const keepMessage = (invitation: Invitation, message: string) => {
  messagePlace(invitation).keep(message)
  page = undefined
}
export const findMessage = (invitation: Invitation) => messagePlace(invitation).read()

export const keepPage = (url: string, invitation: Invitation) => {
  page = {url, invitation}
}

/** Whether this is the page that the server has made for exactly this invitation: a link could lead to any other. */
export const isPageOf = (url: string | undefined, invitation?: Invitation) =>
  page !== undefined && page.url === url && isSameInvitation(page.invitation, invitation)

/** Once it is sent. What belongs to the next one stays. */
export const forgetInvitation = (sent: Invitation) => {
  messagePlace(sent).keep()
  if (isSameInvitation(page?.invitation, sent)) page = undefined
}

/** What there is to do once an invitation is sent. */
export interface Sent {
  /** Opens the screen that shows what came of it. */
  leadOn: (navigation: Navigation) => void
  /** Takes the invitation out of the store. */
  clear: () => void
  /** Told in place of the confirmation. */
  news?: UnknownAction
}
