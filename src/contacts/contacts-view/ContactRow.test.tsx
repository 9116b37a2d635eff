/*
 * Swaps two rows under the pointer and checks that a press on the row now in that place is ignored
 * at first, then opens its patient once a second has passed on the clock. What was opened is read
 * from the store.
 */
import {NavigationContainer} from '@react-navigation/native'
import {fireEvent, screen} from '@testing-library/react'

import {ContactList} from '@/components/contacts/ContactList'
import {renderInApp} from '@/components/render-in-app'
import {selectCurrentContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {ContactRow} from './ContactRow'

const list = (...names: string[]) => (
  <NavigationContainer>
    <ContactList
      contacts={names.map(
        name => ({id: name, firstName: name, type: 'individual', signedIn: true}) as Contact,
      )}
      isPicker={false}
      renderItem={({item}) => <ContactRow contact={item} />}
    />
  </NavigationContainer>
)

test('a patient who has just taken the place of another takes no press of a hand', async () => {
  // Only Date is faked, so findByText still waits on real timers while the test alone decides how
  // much time has passed.
  vi.useFakeTimers({now: 1e12, toFake: ['Date']})
  const {rerender, store} = await renderInApp(list('Elsa', 'Karim'))
  const opened = () => selectCurrentContact(store.getState())?.id
  await screen.findByText('Karim')
  rerender(list('Karim', 'Elsa'))
  // A browser reports detail 1 for a single pointer click, and 0 for a click made with the
  // keyboard.
  fireEvent.click(screen.getByText('Karim'), {detail: 1})
  expect(opened()).toBeUndefined()
  vi.advanceTimersByTime(1_000)
  fireEvent.click(screen.getByText('Karim'), {detail: 1})
  expect(opened()).toBe('Karim')
})
