/*
 * Mounts the restorer around a plain text over the real store and a test backend, and reads the
 * outcome from the session in that store. One test sends a link after the first screen stands, the
 * other a logout while the first restore is still running. In both, the text appears only once the
 * restorer has finished its preparation.
 */
import {render, screen, waitFor} from '@testing-library/react'
import {Text} from 'react-native'
import {Provider} from 'react-redux'

import {replaceOrganization} from '@/backend/session/session'
import {getOwnLoginId} from '@/backend/session/stored-logins'
import {
  addFault,
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {timeout} from '@/core/async/timeout'
import {deepLinkTriggered} from '@/state/deep-linking'
import {selectSession} from '@/state/login-state'
import {DeepLinkSessionRestorer} from './DeepLinkSessionRestorer'

test('a link that comes after a switch of workspace leaves the login alone', async () => {
  await forgetEverybody()
  const {ann, harbour, hill} = await makeScenario(
    {harbour: {}, hill: {}},
    {ann: {worksIn: ['harbour', 'hill']}},
  )
  await signIn(ann, harbour)
  store.dispatch(deepLinkTriggered(null))
  render(
    <Provider store={store}>
      <DeepLinkSessionRestorer>
        <Text>The app</Text>
      </DeepLinkSessionRestorer>
    </Provider>,
  )
  await screen.findByText('The app')

  await replaceOrganization(hill)
  // A refresh now fails, so a second restore would end in `clearSession` and show up in the last
  // expectation.
  await addFault({path: '/tokens/refreshed', person: ann.id, status: 500})
  store.dispatch(deepLinkTriggered('zuvo://pro/contacts'))
  // An ignored link leaves no sign to wait for, so a wrongly started restore gets 300 ms to do its
  // damage.
  await timeout(300)
  expect(selectSession(store.getState())).toBeDefined()
})

test('a logout in another tab is heard while the login is still being brought back', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  store.dispatch(deepLinkTriggered('zuvo://pro/contacts'))
  // Held before rendering, because the restore asks for the token as soon as the component mounts.
  const letGo = await holdAnswers({path: '/tokens/refreshed', person: ann.id})
  render(
    <Provider store={store}>
      <DeepLinkSessionRestorer>
        <Text>The app</Text>
      </DeepLinkSessionRestorer>
    </Provider>,
  )
  // One request proves that the restore is under way and stuck, so the logout below falls in its
  // middle.
  await waitFor(async () => expect(await getRequests(ann, '/tokens/refreshed')).toHaveLength(1))
  const key = `DV_SESSION_${getOwnLoginId()}`
  const oldValue = localStorage.getItem(key)
  localStorage.removeItem(key)
  // Browsers send `storage` only to the other tabs, never to the one that made the change, so the
  // event is made by hand.
  window.dispatchEvent(new StorageEvent('storage', {key, oldValue, newValue: null}))
  await letGo()
  await screen.findByText('The app')
  expect(selectSession(store.getState())).toBeUndefined()
})
