import {isLocalPage, writeLoginCookie} from '@/core/device/login-cookie'
import {openOnce} from '@/core/device/open-once'
import {adminTool} from '@/core/settings/environment'

/** Opens the workspace's forms in the web app where they are written, signed in by a cookie. */
export const openAdminTool = (
  organizationId: string,
  tokens: Parameters<typeof writeLoginCookie>[0],
) => {
  const address = isLocalPage() ? adminTool('development') : adminTool()
  const [, ...domain] = new URL(address).hostname.split('.')
  writeLoginCookie(tokens, domain.join('.'))
  const forms = `${address}/organizations/${encodeURIComponent(organizationId)}/forms`
  openOnce(forms, () => window.open(forms, '_blank', 'noopener'))
}
