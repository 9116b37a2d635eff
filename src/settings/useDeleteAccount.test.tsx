/*
 * Plays out a race: the answer to a deletion arrives only after the person has left and somebody
 * else has signed in. The late answer must not end the new session.
 */
import {act, renderHook} from '@testing-library/react'

import {leave} from '@/backend/session/logout'
import {
  forgetEverybody,
  holdAnswers,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import type {Navigation} from '@/navigation/types'
import {selectAlertsViewer} from '@/state/alerts-viewer'
import {sessionHolder} from '@/state/store/session-holder'
import {useDeleteAccount} from './useDeleteAccount'

test('whoever signs in while an account is deleted stays signed in', async () => {
  await forgetEverybody()
  const {Clinic, Per, Elsa} = await makeScenario(
    {Clinic: {}},
    {Per: {patientOf: ['Clinic']}, Elsa: {patientOf: ['Clinic']}},
  )
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  const navigation = {navigate: noOps} as unknown as Navigation
  const {result} = renderHook(() => useDeleteAccount({navigation}), {wrapper: inStore})
  // Holds back the reply to this one request until answer() is called, which fixes the order of
  // events.
  const answer = await holdAnswers({path: 'users', method: 'DELETE', person: Per.id})
  await act(async () => {
    result.current.onDeleteAccount()
    // Presses the second button of the consent alert, the one that confirms and so starts the
    // deletion.
    selectAlertsViewer(store.getState()).buttons?.[1]?.onPress?.()
    await leave({dispatch: store.dispatch, navigation})
    await signIn(Elsa, Clinic, 'ORGANIZATION_INDIVIDUAL')
    await answer()
    // Gives whatever follows the late answer time to run; without the wait the check could pass
    // too early.
    await timeout(100)
  })
  expect(sessionHolder.hasSession()).toBe(true)
})
