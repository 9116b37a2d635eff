/*
 * Turns a workspace's theme into the app's colours, stores them and announces them by an event.
 */
import type {Organization} from '@/api-clients/organizations/Organization'
import {updateAppLocalSetting} from '@/backend/session/local-settings'
import {eventsService} from '@/core/async/events'
import {logger} from '@/core/logger'
import {type AppTheme, DefaultAppTheme} from '@/core/theme/default-theme'

/** Stored first, so that the next start shows the same colours. */
export const updateAppTheme = async (theme: AppTheme) => {
  const stored = updateAppLocalSetting('zuvo-app-theme-colors', theme)
  logger.info('Changing App Theme')
  await stored
  eventsService.emit('APP_THEME_CHANGED', theme)
}

/**
 * Every role of the default theme, left blank. A colour the workspace does not give thus becomes
 * '' and not the default one.
 */
const withoutColours = Object.fromEntries(Object.keys(DefaultAppTheme).map(role => [role, '']))

const capitalized = (name: string) => name.charAt(0).toUpperCase() + name.slice(1)

/** Only the first theme of a workspace counts. */
export const updateAppThemeByOrganization = (organization?: Pick<Organization, 'themes'>) => {
  const first = organization?.themes?.[0]
  // Without this the colours of the workspace left before would stay.
  if (!first) return updateAppTheme(DefaultAppTheme)
  // The app's roles begin with a capital: primary becomes Primary, the rest of the name stays.
  const colours = Object.entries(first).map(([name, colour]) => [capitalized(name), colour])
  return updateAppTheme({...withoutColours, ...Object.fromEntries(colours)} as unknown as AppTheme)
}
