/*
 * Checks what a broadcast leaves behind for the next one, after a PIN lock or after its screens
 * were left, with and without a failed sending before. `begin` signs in and prepares a text and a
 * recipient, `lock` and `fail` act on that form, and a second `open` on the same store shows what
 * has remained.
 */
import {act, renderHook} from '@testing-library/react'

import {passcodeLogout} from '@/backend/session/logout'
import {
  addFault,
  forgetEverybody,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import type {Navigation} from '@/navigation/types'
import {broadcastAddRecipient, selectBroadcast} from '@/state/broadcast'
import {contactsSuccess} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {useBroadcastForm} from './useBroadcast'

const {dispatch, getState} = store
const open = () =>
  renderHook(() => useBroadcastForm({navigate: noOps} as unknown as Navigation), {wrapper: inStore})

/**
 * The form has to open before the recipient is added, because its first effect empties the choice.
 * The patient must also be among the loaded contacts, since `send` leaves out recipients it
 * doesn't find there.
 */
const begin = async () => {
  await forgetEverybody()
  const {ann, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const patient = {id: bo.individualId} as Contact
  dispatch(contactsSuccess([patient]))
  const form = open()
  act(() => {
    dispatch(broadcastAddRecipient(patient))
    form.result.current.write('Closed on Monday')
  })
  // The logout comes before the unmounting; the other way round it would be the case of a form
  // that was left.
  const lock = async () => {
    await passcodeLogout({navigation: {navigate: noOps}})
    form.unmount()
    await signIn(ann, harbour)
  }
  const fail = async () => {
    await addFault({path: 'broadcast', person: ann.id, status: 500, times: 1})
    await act(() => form.result.current.submit())
  }
  return {form, lock, fail}
}

// Only the text differs between the rows: a lock keeps it and leaving drops it, failed or not. The
// recipients are gone in all four.
test.each([
  ['a PIN lock', '', 'Closed on Monday'],
  ['a failure and a PIN lock', 'failed', 'Closed on Monday'],
  ['it was left', '', ''],
  ['it has failed and was left', 'failed', ''],
])('after %s, the next broadcast begins with nobody chosen', async (how, failed, text) => {
  const {form, lock, fail} = await begin()
  if (failed) await fail()
  // The title steers the test: a row whose name ends with "lock" gets the PIN lock, any other is
  // just unmounted.
  if (how.endsWith('lock')) await lock()
  else form.unmount()
  const next = open()
  expect(next.result.current.text).toBe(text)
  expect(selectBroadcast(getState()).recipientsMap.size).toBe(0)
})
