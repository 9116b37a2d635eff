import {useLogoutListener} from '@/backend/session/useLogoutListener'

/** Signs out when a token has expired or nobody has touched the page for hours. */
export function LogoutListener() {
  useLogoutListener()
  return null
}
