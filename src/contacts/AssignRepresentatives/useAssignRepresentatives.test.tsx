/*
 * Runs the hook against the test backend and the shared store, to see what is left behind when a
 * save succeeds but the refresh after it fails. A colleague signs in, a patient becomes the
 * current contact, a 500 is set up for the individuals, and goToNext saves. The failure must then
 * stand in the store under the patient's own key.
 */
import {act, renderHook, waitFor} from '@testing-library/react'

import {
  addFault,
  forgetEverybody,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {SYSTEM_MESSAGE_ASSIGN_REPS_ERROR} from '@/core/settings/system-message-keys'
import type {Navigation} from '@/navigation/types'
import {changeCurrentContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {aboutPatient, selectSystemMessage} from '@/state/system-message'
import {useAssignRepresentatives} from './useAssignRepresentatives'

vi.mock('../useRepresentatives', () => ({useRepresentatives: () => ({representatives: []})}))

test('the patient’s details tell that an assignment is saved but can’t be shown', async () => {
  await forgetEverybody()
  const {Harbour, Ida, Per} = await makeScenario(
    {Harbour: {}},
    {Ida: {worksIn: ['Harbour']}, Per: {patientOf: ['Harbour']}},
  )
  await signIn(Ida, Harbour)
  store.dispatch(changeCurrentContact({id: Per.individualId} as Contact))
  await addFault({path: 'individuals$', person: Ida.id, status: 500})
  const navigation = {canGoBack: () => true, goBack: noOps} as unknown as Navigation
  const {result, unmount} = renderHook(() => useAssignRepresentatives(navigation), {
    wrapper: inStore,
  })
  await act(() => result.current.goToNext())
  // The save doesn't wait for the refresh, so the failure may arrive after the hook is gone. That
  // is why the check below waits.
  unmount()
  const failure = aboutPatient(SYSTEM_MESSAGE_ASSIGN_REPS_ERROR, Per.individualId)
  await waitFor(() => expect(selectSystemMessage(store.getState()).data[failure]).toBe(true))
})
