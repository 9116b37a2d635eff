import {OrganizationIndividualInvitationApi} from '@/api-clients/organizations/OrganizationIndividualInvitationApi'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'
import {type Appointment, toGuests} from '@/backend/meetings/appointment'
import {assert, assertNonNull} from '@/core/assert'
import {apiEndpoint} from '@/core/settings/environment'
import {parseDate} from '@/core/text/dates'
import {selectContacts} from '@/state/contacts'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState} from '@/state/store/store-access'
import {findInvited, type Individual} from './individuals'

const invitationApi = createClient(OrganizationIndividualInvitationApi, '/organizations')

const currentInviter = () => ({
  organizationId: assertNonNull(sessionHolder.getOrganizationId()),
  dvUuid: sessionHolder.getUserId() ?? '',
})

/** A page that could run a script in the app, or be read on its way, is none. Only the local backend has no "https". */
const checkAddress = (url?: string) => {
  const {protocol, origin} = new URL(assertNonNull(url || undefined, 'no url in the response'))
  assert(protocol === 'https:' || origin === new URL(apiEndpoint()).origin, 'no safe url')
  return `${url}`
}

interface Invitee {
  /** Missing for somebody who isn't a patient of the workspace yet. */
  id?: string
  phoneNumber: string
}

/** Has the server make the page that invites somebody to chat, and gives its address. */
export const getInvitationToChatWebPageUrl = async (
  {id: individualId, phoneNumber}: Invitee,
  inviteMessage: string,
) => {
  const request = {
    ...currentInviter(),
    createPatientInviteWebPageRequest: {
      inviteMessage,
      inviteType: 'REGULAR' as const,
      phoneNumber,
    },
  }
  const {patientInviteWebPageUrl} = await (individualId
    ? invitationApi.createPatientInviteWebPage({...request, individualId})
    : invitationApi.createPatientInviteWebPageByPhone(request))
  return checkAddress(patientInviteWebPageUrl)
}

/** The same for everybody who takes part in an appointment. */
export const createMultiPatientInviteWebPage = async (
  appointment: Appointment,
  inviteMessage: string,
) => {
  const patients = selectContacts(currentState())
  const guests = toGuests(appointment).map(guest => ({
    phoneNumber: patients.find(({id}) => id === guest.individualUuid)?.phoneNumber,
    ...guest,
  }))
  const request = {
    ...currentInviter(),
    createMultiPatientInviteWebPageRequest: {
      guests,
      inviteMessage,
      inviteType: 'APPOINTMENT' as const,
      appointmentTitle: appointment.title,
      appointmentStartDateTime: parseDate(appointment.startTime),
      appointmentExpectedDurationMinutes: appointment.duration,
    },
  }
  const {multiPatientInviteWebPageUrl} = await (guests.every(({individualUuid}) => individualUuid)
    ? invitationApi.createMultiPatientsInviteWebPage(request)
    : invitationApi.createMultiPatientsInviteWebPageByPhone(request))
  return checkAddress(multiPatientInviteWebPageUrl)
}

/** Sends an SMS, which can't be taken back. */
export const sendInvitationToIndividual = (individual: Individual, wish: Wish) =>
  createOnce<Individual, unknown>(wish, {
    content: individual,
    create: () => invitationApi.sendPatientInvite({...individual, dvUuid: individual.individualId}),
    find: ({since}) =>
      findInvited(individual.organizationId, since, ({id}) => id === individual.individualId),
  })
