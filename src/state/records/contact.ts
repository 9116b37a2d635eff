type ContactType = 'representative' | 'individual' | 'phoneContact' | 'requester'

export interface AssignedRepresentative {
  id: string
  firstName: string
  lastName: string
}

/** People by id, the one added last first. */
export type ContactMap<Person = Contact> = ReadonlyMap<string, Person>

/** What a patient's conversation adds to the patient. */
export interface ContactChatData {
  numberOfUnreadMessages: number
  latestMessageTime: string
  assignedReps: AssignedRepresentative[]
  assignedRepsMap: ContactMap<AssignedRepresentative>
  assignedToCurrentRep: boolean
  resolvedBy?: string
  resolutionDateTime?: Date
  resolved?: boolean
  used?: boolean
  chatGroupId?: string
}

/** Anybody whom the app lists, searches, selects or chats with. */
export interface Contact extends Partial<ContactChatData> {
  /** Begins with "LOCAL-" while the server doesn't know the person. */
  id: string
  type: ContactType
  firstName: string
  lastName: string
  phoneNumber: string
  searchableLowerCase: string

  // Patients
  nin?: string
  email?: string
  tags?: string[]
  signedIn?: boolean
  invited?: boolean
  lastInviteSentAt?: Date
  /** Behind this contact stands Zuvo's support team. */
  zuvoTeam?: boolean

  // Representatives
  username?: string
  invitations?: unknown[]
  organizations?: unknown[]

  // People from the phone's address book
  isPhoneContact?: boolean
  sendWelcomeSms?: boolean
}

/** Somebody who asks to join the workspace. */
export interface Requester extends Contact {
  type: 'requester'
  nin: string
  createdAt: string
}
