import {baseUrl, getRequest, joinPath, options, postRequest} from '@/backend/http'
import type {ContactRequest} from '@/state/records/contact-request'
import {sessionHolder} from '@/state/store/session-holder'

/** Somebody who asks to become a patient of the workspace, as the server sends them. */
export interface RequesterRecord {
  id: string
  firstName?: string
  lastName?: string
  phoneNumber?: string
  nin?: string
  createdAt: string
}

export const getOrganizationRequestingPatients = (organizationId: string) =>
  getRequest<RequesterRecord[] | null>(
    joinPath(baseUrl, 'organizations', organizationId, 'requesters'),
    undefined,
    options,
  )

interface Request {
  organizationId: string
  requesterId: string
}

export const getOrganizationRequestingPatient = ({organizationId, requesterId}: Request) =>
  getRequest<ContactRequest>(
    joinPath(baseUrl, 'organizations', organizationId, 'requesters', requesterId),
    undefined,
    options,
  )

export type RequesterDecision = Request & {accept: boolean}

export const handleOrganizationRequestingPatient = ({
  organizationId,
  requesterId,
  accept,
}: RequesterDecision) =>
  postRequest(
    joinPath(baseUrl, 'organizations', 'requesters'),
    {requesterId, organizationId, accept},
    {
      ...options,
      metrics: {
        event: 'REQUESTER_CONFIRMATION',
        userId: sessionHolder.getUserId(),
        properties: {accepted: `${accept}`},
      },
    },
  )
