/*
 * Joins the patients' records with the chat groups of one workspace into the contacts that the app
 * shows. The groups are indexed by patient first, so that each record finds its own without a
 * search. A finished contact is remembered by its record object and handed out again while the
 * group is the same object too; a copy of either is merged anew.
 */
import type {IndividualRecord} from '@/api-clients/organizations/OrganizationIndividualsApi'
import type {Translate} from '@/core/translate'
import type {ChatGroup} from '@/state/records/chat-group'
import type {Contact} from '@/state/records/contact'
import {convertIndividual} from './convert-contact'

/**
 * The leading space lets several names be joined without a separator: " Ann Ek" and " Bo Alm" give
 * " Ann Ek Bo Alm". A missing name leaves a gap, not the word "undefined".
 */
const nameOf = ({firstName, lastName}: {firstName?: string; lastName?: string}) =>
  ` ${firstName ?? ''} ${lastName ?? ''}`

/** Adds to a patient what is known of the conversation with the workspace. */
const enhanceContact = (
  contact: Contact,
  group: ChatGroup | undefined,
  representativeId: string | undefined,
): Contact => {
  // The defaults serve a patient without a conversation: nobody is assigned, and the look into the
  // empty map gives false.
  const {assignedReps = [], assignedRepsMap = new Map(), resolutionDateTime} = group ?? {}
  return {
    ...contact,
    numberOfUnreadMessages: group?.numberOfUnreadMessages ?? 0,
    latestMessageTime: group?.latestMessageTime ?? '2000-01-01T00:00:00.000Z',
    assignedReps,
    assignedRepsMap,
    assignedToCurrentRep: assignedRepsMap.has(representativeId ?? ''),
    searchableLowerCase: `${contact.searchableLowerCase} ${assignedReps.map(nameOf).join('').toLowerCase()}`,
    resolvedBy: group?.resolvedBy,
    resolutionDateTime: resolutionDateTime ? new Date(resolutionDateTime) : undefined,
    resolved: group?.resolved,
    used: group?.used,
    chatGroupId: group?.id,
  }
}

/** Of thousands of patients, an arriving message changes one. */
const merged = new WeakMap<IndividualRecord, {group?: ChatGroup; contact: Contact}>()

interface Reader {
  representativeId?: string
  organizationId: string
  /** For the support team's name. */
  translate?: Translate
}

/** The workspace's patients, each with the own conversation. */
export const mergeContacts = (
  records: IndividualRecord[],
  groups: ChatGroup[],
  {representativeId, organizationId, translate}: Reader,
) => {
  const groupsByPatient = new Map<string, ChatGroup>()
  for (const group of groups) {
    // The same patient can have a conversation in several workspaces. If one workspace had two for
    // a patient, the later in the list would win.
    if (group.organizationId === organizationId) groupsByPatient.set(group.individualId, group)
  }
  return records.map(record => {
    const group = groupsByPatient.get(record.id)
    const known = merged.get(record)
    // Two missing groups count as equal, so patients without a conversation are reused as well.
    // The support team is converted each time, because its name depends on translate, which isn't
    // compared.
    if (known && known.group === group && !record.zuvoTeam) return known.contact
    const contact = enhanceContact(convertIndividual(record, translate), group, representativeId)
    merged.set(record, {group, contact})
    return contact
  })
}
