/*
 * Checks that inviting somebody who is already a patient of the workspace ends with a notice of
 * its own and not with the general error.
 */
import {act, renderHook} from '@testing-library/react'

import {forgetEverybody, inStore, makeScenario, signIn, store} from '@/backend/test-backend'
import {
  SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS,
  SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
} from '@/core/settings/system-message-keys'
import {openContactList} from '@/navigation/open-tab'
import type {Navigation} from '@/navigation/types'
import {changeCurrentContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {selectSystemMessage} from '@/state/system-message'
import {useChatInvitation} from './useChatInvitation'

// Vitest lifts this above the imports, so the hook gets the mocked `openContactList`, and an empty
// object will do as the navigation.
vi.mock('@/navigation/open-tab')

test('whoever invites a patient who has come meanwhile hears of it, back at the patients', async () => {
  await forgetEverybody()
  const {Harbour, Ida, Per} = await makeScenario(
    {Harbour: {}},
    {Ida: {worksIn: ['Harbour']}, Per: {patientOf: ['Harbour']}},
  )
  await signIn(Ida, Harbour)
  // This has to come before `renderHook`, because the hook copies the contact on its first render.
  store.dispatch(changeCurrentContact({id: Per.individualId} as Contact))
  const {result} = renderHook(() => useChatInvitation({} as Navigation), {wrapper: inStore})
  await act(() => result.current.form.submit())
  expect(openContactList).toHaveBeenCalled()
  // Both keys are compared, so a conflict that was also reported as a general error would fail
  // here.
  expect(selectSystemMessage(store.getState()).data).toEqual({
    [SYSTEM_MESSAGE_ADD_PATIENT_ERROR]: false,
    [SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS]: true,
  })
})
