/*
 * Renders the screen and checks that an empty list is explained by how the last loading ended: by
 * an error, or by there being no patients.
 */
import {act, screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import type {ScreenProps} from '@/navigation/types'
import {contactsFailure, contactsSuccess} from '@/state/contacts'
import {SelectContacts} from './SelectContacts'

test('patients who could not be loaded don’t count as none', async () => {
  const {store} = await renderInApp(<SelectContacts {...({navigation: {}} as ScreenProps)} />)
  act(() => {
    store.dispatch(contactsFailure(new Error()))
  })
  // The list is empty here and below; only the outcome of the loading differs.
  expect(screen.getByText('Error, tap to try again')).toBeDefined()
  expect(screen.queryByText(/not added any patients/)).toBeNull()

  act(() => {
    store.dispatch(contactsSuccess([]))
  })
  expect(screen.getByText(/not added any patients/)).toBeDefined()
})
