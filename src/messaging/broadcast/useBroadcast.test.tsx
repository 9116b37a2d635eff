import {act, renderHook} from '@testing-library/react'

import {passcodeLogout} from '@/backend/session/logout'
import {forgetEverybody, inStore, makeScenario, signIn, store} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import type {Navigation} from '@/navigation/types'
import {
  broadcastInitialize,
  broadcastSetRecipientsMap,
  broadcastTextChange,
  selectBroadcast,
} from '@/state/broadcast'
import {contactsSuccess} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {useBroadcastForm} from './useBroadcast'

const {dispatch, getState} = store
const open = () => {
  dispatch(broadcastInitialize())
  return renderHook(() => useBroadcastForm({navigate: noOps} as unknown as Navigation), {
    wrapper: inStore,
  })
}
const written = () => {
  const {text, recipientsMap} = selectBroadcast(getState())
  return [text, ...recipientsMap.keys()]
}

test('a PIN lock takes neither the text of a broadcast nor its readers; leaving it takes both', async () => {
  await forgetEverybody()
  const {ann, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const patient = {id: bo.individualId} as Contact
  dispatch(contactsSuccess([patient]))

  const first = open()
  act(() => {
    dispatch(broadcastSetRecipientsMap(new Map([[patient.id, patient]])))
    dispatch(broadcastTextChange('Closed on Monday'))
  })
  await passcodeLogout({navigation: {navigate: noOps}})
  first.unmount()
  await signIn(ann, harbour)
  const second = open()
  expect(written()).toEqual(['Closed on Monday', patient.id])
  second.unmount()
  open()
  expect(written()).toEqual([''])
})
