import {listOf, model, optional, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, inHeader, operation} from '../operation'

export const OrgRepInvitationResponseDTO = model({
  invitationId: text,
  firstName: optional(text),
  lastName: optional(text),
  phoneNumber: text,
  organizationId: text,
  inviterId: text,
  organizationName: optional(text),
  department: optional(text),
  ...untouched('status'),
})
export type OrgRepInvitationResponseDTO = ValueOf<typeof OrgRepInvitationResponseDTO>

const OrgRepInvitationResponseDtoList = model({
  invitations: optional(listOf(OrgRepInvitationResponseDTO)),
})
const GetOrgRepInvitationsRequestDto = model({phoneNumber: optional(text)})

export class OrganizationInvitationApi extends createApi({
  getOrgRepInvitation: operation(
    'POST /orgRepInvitations',
    {
      phoneNumber: inHeader,
      getOrgRepInvitationsRequestDto: inBody(GetOrgRepInvitationsRequestDto),
    },
    OrgRepInvitationResponseDtoList,
  ),
}) {}
