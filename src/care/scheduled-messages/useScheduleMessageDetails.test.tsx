/*
 * Checks that a draft kept over a PIN lock is merged with what a colleague saved meanwhile,
 * instead of overwriting it. It runs the details hook against the test backend and reads the
 * outcome from there, not from the form.
 */
import {act, renderHook} from '@testing-library/react'

import {fetchScheduledMessages} from '@/backend/care/scheduled-messages'
import {
  createScheduledMessage,
  getScheduledMessages,
  updateScheduledMessage,
} from '@/backend/care/scheduling'
import {fetchRepresentative} from '@/backend/contacts/representatives'
import {passcodeLogout} from '@/backend/session/logout'
import {forgetEverybody, inStore, makeScenario, signIn, store} from '@/backend/test-backend'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {noOps} from '@/core/async/do-nothing'
import {changeCurrentContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {type Props, useScheduleMessageDetails} from './useScheduleMessageDetails'

// The message starts as "Take 2" at 08:00. Here the text becomes "Take 1", and a colleague moves
// the time to 20:00. Both changes have to be there at the end.
test('a text that was begun before a PIN lock undoes no colleague’s new time', async () => {
  await forgetEverybody()
  const {harbour, ann, per} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, per: {patientOf: ['harbour']}},
  )
  const {representativeId} = ann
  const patient = {organizationId: harbour.uuid, individualId: per.individualId}
  // Needed again after the lock: the hook takes the organization, the representative and the
  // current contact from the store.
  const enter = async () => {
    await signIn(ann, harbour)
    await fetchAndUpdateOrganization(store.dispatch, harbour.uuid)
    await fetchRepresentative(store.dispatch, {organizationId: harbour.uuid, representativeId})
    store.dispatch(changeCurrentContact({id: per.individualId} as Contact))
  }
  await enter()
  const created = await createScheduledMessage(
    {
      ...{...patient, representativeId, readConfirmationRequired: false},
      ...{message: 'Take 2', scheduledTimestamp: '2099-01-01T08:00'},
    },
    {},
  )
  // The messages are fetched before the hook renders, because it looks for its message on the
  // first render and keeps what it found.
  const open = async () => {
    await fetchScheduledMessages(store.dispatch, patient)
    const route = {params: {scheduleId: created.scheduleId}}
    const props = {navigation: {goBack: noOps, canGoBack: () => true}, route} as unknown as Props
    return renderHook(() => useScheduleMessageDetails(props).form, {wrapper: inStore})
  }

  const first = await open()
  act(() => first.result.current.write({...first.result.current.words, message: 'Take 1'}))
  await passcodeLogout({navigation: {navigate: noOps}})
  first.unmount()
  await enter()
  // Goes straight to the backend without the store's dispatch, as a change from another device
  // would.
  await updateScheduledMessage({...created, scheduledTimestamp: '2099-01-01T20:00'})

  const {result} = await open()
  const press = () => act(() => result.current.submit())
  const stored = async () =>
    (await getScheduledMessages(patient)).map(({message, scheduledTimestamp}) => [
      message,
      scheduledTimestamp,
    ])
  // The first press finds the newer version, so nothing is stored: the form takes over 20:00 and
  // keeps "Take 1".
  await press()
  expect(await stored()).toEqual([['Take 2', '2099-01-01T20:00']])
  // The second press starts from the colleague's version, so it goes through with both changes.
  await press()
  expect(await stored()).toEqual([['Take 1', '2099-01-01T20:00']])
})
