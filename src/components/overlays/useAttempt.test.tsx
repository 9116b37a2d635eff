import {renderHook} from '@testing-library/react'

import {inStore, makeScenario, signIn} from '@/backend/test-backend'
import {findLateFailure} from '@/state/late-failures'
import {sessionHolder} from '@/state/store/session-holder'
import {useAttempt} from './useAttempt'

test('another try at the same ends a failure that nobody has seen', async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const findFailure = () => findLateFailure(sessionHolder.getRoleIndependentUserId())
  const open = (thing: string) => renderHook(() => useAttempt({thing}), {wrapper: inStore})
  const fail = () => Promise.reject(new Error('No connection'))
  const {result, unmount} = open('first form')
  unmount()
  await result.current('sending-form-error', fail)
  expect(findFailure()).toMatchObject({thing: 'first form'})

  await open('second form').result.current('sending-form-error', async () => {})
  expect(findFailure()).toBeDefined()
  await open('first form').result.current('sending-form-error', async () => {})
  expect(findFailure()).toBeUndefined()
})
