import type {Translate} from '@/core/translate'
import {toDrawable} from './to-drawable'

type Name = string | null | undefined

const initial = (name: Name) => [...(name ?? '')][0]?.toUpperCase() ?? ''

export const nameToInitials = (firstName: Name, lastName: Name) =>
  initial(firstName) + initial(lastName) || 'N.A.'

/** As the person has written it. */
export const formatToFullName = (firstName: Name, lastName: Name, fallback = '') =>
  toDrawable([firstName, lastName].filter(Boolean).join(' ')).trim() || fallback

/** "anna-maria VON berg" is "Anna-maria Von Berg". */
export const nameToTitleCase = (firstName: Name, lastName: Name) =>
  formatToFullName(firstName, lastName)
    .split(' ')
    .map(([first = '', ...rest]) => first.toUpperCase() + rest.join('').toLowerCase())
    .join(' ')

interface NamedPerson {
  firstName?: Name
  lastName?: Name
  translate: Translate
}

/** For texts about somebody: who was invited by number alone has no name yet. */
export const formatNameOrNumber = (
  {firstName, lastName, phoneNumber}: {firstName?: Name; lastName?: Name; phoneNumber?: Name},
  translate: Translate,
) => formatToFullName(firstName, lastName, phoneNumber || translate('CONTACT_LIST_UNNAMED'))

/** What lists and headers call a person. */
export const getContactName = ({firstName, lastName, translate}: NamedPerson) => {
  const fullName = nameToTitleCase(firstName, lastName)
  return fullName
    ? {initials: nameToInitials(firstName, lastName), fullName}
    : {initials: '?', fullName: translate('CONTACT_LIST_UNNAMED')}
}
