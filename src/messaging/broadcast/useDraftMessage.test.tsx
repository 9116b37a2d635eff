/*
 * Checks that a draft doesn't come back when its sending succeeds during a PIN lock. The answer of
 * the backend is held until the logout is done, so that success arrives when nobody is signed in.
 */
import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {passcodeLogout} from '@/backend/session/logout'
import {forgetEverybody, holdAnswers, makeScenario, signIn, store} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {broadcastInitialize, broadcastSetRecipientsMap} from '@/state/broadcast'
import {contactsSuccess} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {useDraftMessage} from './useDraftMessage'

const {dispatch} = store
const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
/**
 * Empties the choice before rendering, so each opening starts with no recipients.
 */
const open = () => {
  dispatch(broadcastInitialize())
  return renderHook(useDraftMessage, {wrapper})
}

test('a broadcast that arrives while the PIN is asked for is not offered again', async () => {
  await forgetEverybody()
  const {ann, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const patient = {id: bo.individualId} as Contact
  dispatch(contactsSuccess([patient]))
  const {result, unmount} = open()
  act(() => {
    dispatch(broadcastSetRecipientsMap(new Map([[patient.id, patient]])))
    result.current.onChangeText('Closed on Monday')
  })

  // Has to be set before `send`, or the answer could arrive ahead of the logout.
  const letGo = await holdAnswers({path: 'broadcast', person: ann.id})
  await act(async () => {
    // Not awaited at once: the answer is let go only two lines below, so waiting here would never
    // end.
    const sending = result.current.send()
    await passcodeLogout({navigation: {navigate: noOps}})
    await letGo()
    await sending
  })
  unmount()
  await signIn(ann, harbour)
  expect(open().result.current.text).toBe('')
})
