import type {UserDto} from '@/api-clients/organizations/UserApi'

/** How much of a profile is still to be filled in: a name, an e-mail address, or both. */
export const getSettingsCount = (user?: Partial<UserDto>) => {
  if (!user) return 0
  return (user.firstName || user.lastName ? 0 : 1) + (user.email ? 0 : 1)
}
