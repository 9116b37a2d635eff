import {
  type CalendarSettings,
  CalendarSettingsApi,
} from '@/api-clients/meetings/CalendarSettingsApi'
import {load, storeSaved} from '@/backend/guards/load'
import {createClient} from '@/backend/http/create-client'
import {ignoreError} from '@/core/async/do-nothing'
import {calendarSettingsSuccess} from '@/state/calendar-settings'
import type {Dispatch} from '@/state/store/store-access'

const calendarSettingsApi = createClient(CalendarSettingsApi)

/** Whose calendar it is. */
interface Owner {
  organizationId: string
  representativeId: string
}
type Settings = Owner & {calendarSettings: CalendarSettings}

const toIds = ({organizationId, representativeId}: Owner) => ({
  organizationUuid: organizationId,
  organizationRepresentativeUuid: representativeId,
})

/** Never fails: the app works without them. */
export const fetchCalendarSettings = (dispatch: Dispatch, owner: Owner) =>
  load(dispatch, {
    what: 'calendar settings',
    organizationId: owner.organizationId,
    ask: () => calendarSettingsApi.getCalendarSettings(toIds(owner)),
    store: settings => (settings ? calendarSettingsSuccess(settings) : undefined),
  }).catch(ignoreError)

export const updateCalendarSettings = async (
  dispatch: Dispatch,
  {calendarSettings, ...owner}: Settings,
) => {
  const saved = await calendarSettingsApi.saveCalendarSettings({...toIds(owner), calendarSettings})
  storeSaved(dispatch, {
    what: 'calendar settings',
    organizationId: owner.organizationId,
    action: calendarSettingsSuccess(saved),
  })
}

/** Counts the appointments that the new settings would affect. */
export const validateCalendarSettings = ({calendarSettings, ...owner}: Settings) =>
  calendarSettingsApi.validateCalendarSettings({...toIds(owner), calendarSettings})
