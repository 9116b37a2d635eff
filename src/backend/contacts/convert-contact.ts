import type {IndividualRecord} from '@/api-clients/organizations/OrganizationIndividualsApi'
import type {RepresentativeRecord} from '@/api-clients/organizations/OrganizationRepresentativesApi'
import type {Translate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'

/** Begins the id of people whom the server doesn't know. */
export const LOCAL_CONTACT_PREFIX = 'LOCAL-'

/** The text that searches in lists look through. */
export const toSearchableLowerCase = (
  firstName: string,
  lastName: string,
  nin: string,
  phoneNumber: string,
  tags: string[],
) => [firstName, lastName, nin, phoneNumber, tags.join(' ')].join(' ').toLowerCase()

/** A patient as the workspace's list has them, or the signed-in patient's own user record. */
type Individual = Partial<IndividualRecord> & {individualUuid?: string}

/** With `translate`, the support team's contact takes the name of a test patient in that language. */
export const convertIndividual = (individual: Individual, translate?: Translate): Contact => {
  const zuvoTeam = individual.zuvoTeam ?? false
  const [firstName, lastName] =
    zuvoTeam && translate
      ? [translate('SUPPORT_USER_FIRST_NAME'), translate('SUPPORT_USER_LAST_NAME')]
      : [individual.firstName ?? '', individual.lastName ?? '']
  const nin = individual.nin ?? ''
  const phoneNumber = individual.phoneNumber ?? ''
  const tags = individual.tags ?? []
  const {lastInviteSentAt} = individual

  return {
    id: individual.id || individual.individualUuid || '',
    type: 'individual',
    firstName,
    lastName,
    nin,
    phoneNumber,
    email: individual.email ?? '',
    tags,
    signedIn: Boolean(individual.signedIn),
    invited: Boolean(individual.invited),
    ...(lastInviteSentAt && {lastInviteSentAt: new Date(lastInviteSentAt)}),
    searchableLowerCase: toSearchableLowerCase(firstName, lastName, nin, phoneNumber, tags),
    zuvoTeam,
  }
}

export const convertRepresentative = (representative: RepresentativeRecord = {}): Contact => {
  const firstName = representative.firstName ?? ''
  const lastName = representative.lastName ?? ''
  const phoneNumber = representative.phoneNumber ?? ''
  return {
    id: representative.id ?? '',
    type: 'representative',
    firstName,
    lastName,
    phoneNumber,
    username: representative.username ?? '',
    invitations: representative.invitations ?? [],
    organizations: representative.organizations ?? [],
    searchableLowerCase: [firstName, lastName, phoneNumber].join(' ').toLowerCase(),
  }
}
