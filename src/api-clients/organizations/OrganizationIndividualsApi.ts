import {dateTime, flag, listOf, model, optional, text, untouched, type ValueOf} from '../codec'
import {createApi, operation} from '../operation'

export const IndividualResponseDto = model({
  id: optional(text),
  nin: optional(text),
  phoneNumber: optional(text),
  firstName: optional(text),
  lastName: optional(text),
  email: optional(text),
  signedIn: optional(flag),
  zuvoTeam: optional(flag),
  tags: optional(listOf(text)),
  invited: optional(flag),
  lastInviteSentAt: optional(dateTime),
  ...untouched('identified', 'orgUuid'),
})
export type IndividualResponseDto = ValueOf<typeof IndividualResponseDto>

export class OrganizationIndividualsApi extends createApi({
  getIndividualsByOrganization: operation(
    'GET /{organizationId}/individuals',
    {},
    listOf(IndividualResponseDto),
  ),
}) {}
