import type {Translate} from '@/core/translate'
import {formatOrganizationName} from './organization-name'
import {formatToFullName} from './person-names'

/** For questions and banners about somebody and the workspace. */
export const namesOf = (
  {firstName, lastName}: {firstName: string; lastName: string},
  organization: {name?: string},
  translate: Translate,
) => ({
  fullName: formatToFullName(firstName, lastName, translate('GENERIC_CONTACT')),
  workspaceName: formatOrganizationName(organization.name, translate),
})
