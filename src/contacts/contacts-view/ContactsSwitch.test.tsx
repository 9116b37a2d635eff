/*
 * Checks that the tab which isn't open carries its news in its accessible name, using a store
 * filled after the first drawing.
 */
import {act, screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {noOps} from '@/core/async/do-nothing'
import {updateOrganization} from '@/state/login-state'
import {updateOrganizationUnreadMap} from '@/state/organization-unread-count'
import {ContactsSwitch} from './ContactsSwitch'

test.each([
  ['inbox', 'Patients, New contact request'],
  ['contacts', 'Chat, 2 unread'],
] as const)('beside the open %s, the other tab tells the news of its list', async (tab, name) => {
  const {store} = await renderInApp(<ContactsSwitch activeTab={tab} setActiveTab={noOps} />)
  act(() => {
    // The uuid must match the key in the unread map below, or the counts would belong to another
    // organization.
    store.dispatch(updateOrganization({uuid: 'here'}))
    store.dispatch(updateOrganizationUnreadMap({here: {total: 3, messages: 2, requests: 1}}))
  })
  screen.getByRole('tab', {selected: false, name})
})
