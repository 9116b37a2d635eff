import {formatOrganizationName} from '@/core/text/organization-name'
import {formatToFullName} from '@/core/text/person-names'
import type {Translate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'

/** For questions and banners about somebody and the workspace. */
export const namesOf = (
  {firstName, lastName}: Pick<Contact, 'firstName' | 'lastName'>,
  organization: {name?: string},
  translate: Translate,
) => ({
  fullName: formatToFullName(firstName, lastName, translate('GENERIC_CONTACT')),
  workspaceName: formatOrganizationName(organization.name, translate),
})
