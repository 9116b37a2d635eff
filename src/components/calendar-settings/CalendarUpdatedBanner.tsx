import {useIsFocused} from '@react-navigation/native'
import {useSelector} from 'react-redux'

import {type Banner, Banners} from '@/components/overlays/Banners'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED} from '@/core/settings/system-message-keys'
import {selectOrganization} from '@/state/organization'

/** For the tabs from which one gets to the hours, and back. Leads to the page on which patients see them. */
export function CalendarUpdatedBanner() {
  const {digitalClinicUrl = ''} = useSelector(selectOrganization)
  // The other tabs are there as well, and screen readers would hear them, too.
  const isFocused = useIsFocused()
  const updated: Banner = {
    messageKey: SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED,
    text: 'SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED',
    look: 'info',
    dismissable: true,
    onPressLink: () => openInBrowser(digitalClinicUrl).catch(ignoreError),
  }
  return <Banners items={isFocused ? [updated] : []} />
}
