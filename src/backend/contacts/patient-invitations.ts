import {
  type GuestInvitation,
  OrganizationIndividualInvitationApi,
} from '@/api-clients/organizations/OrganizationIndividualInvitationApi'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'
import {findInvited, type Individual} from './individuals'

const invitationApi = createClient(OrganizationIndividualInvitationApi, '/organizations')

interface ChatInvitation {
  organizationId: string
  inviteMessage: string
  dvUuid: string
  phoneNumber: string
  /** Empty for somebody who isn't a patient of the workspace yet. */
  individualId?: string
}

export const getInvitationToChatWebPageUrl = ({
  organizationId,
  inviteMessage,
  dvUuid,
  phoneNumber,
  individualId,
}: ChatInvitation) => {
  const request = {
    organizationId,
    dvUuid,
    createPatientInviteWebPageRequest: {
      inviteMessage,
      inviteType: 'REGULAR' as const,
      phoneNumber,
    },
  }
  return individualId
    ? invitationApi.createPatientInviteWebPage({...request, individualId})
    : invitationApi.createPatientInviteWebPageByPhone(request)
}

interface AppointmentInvitation {
  organizationId: string
  dvUuid: string
  guests: GuestInvitation[]
  inviteMessage: string
  title: string
  startDateTime: Date
  durationMinutes: number
}

export const createMultiPatientInviteWebPage = ({
  organizationId,
  dvUuid,
  guests,
  inviteMessage,
  title,
  startDateTime,
  durationMinutes,
}: AppointmentInvitation) => {
  const request = {
    organizationId,
    dvUuid,
    createMultiPatientInviteWebPageRequest: {
      guests,
      inviteMessage,
      inviteType: 'APPOINTMENT' as const,
      appointmentExpectedDurationMinutes: durationMinutes,
      appointmentStartDateTime: startDateTime,
      appointmentTitle: title,
    },
  }
  return guests.every(({individualUuid}) => individualUuid)
    ? invitationApi.createMultiPatientsInviteWebPage(request)
    : invitationApi.createMultiPatientsInviteWebPageByPhone(request)
}

export const sendInvitationToIndividual = (individual: Individual) =>
  createOnceOld<unknown>({
    content: {invitation: individual},
    find: ({since}) =>
      findInvited(individual.organizationId, since, ({id}) => id === individual.individualId),
    create: () => invitationApi.sendPatientInvite({...individual, dvUuid: individual.individualId}),
  })
