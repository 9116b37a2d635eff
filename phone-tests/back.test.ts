/*
 * Leads a patient from a post and from a half-finished share back to the tabs, by the system's
 * back on Android and by the app's own buttons on iOS.
 */
import {makeScenario, signIn} from './steps'

test.each(['android', 'ios'] as const)('a patient reads a post on %s and goes back', async os => {
  const {Elsa: elsa} = await makeScenario(
    {Harbour: {}},
    {Elsa: {patientOf: ['Harbour']}},
    {posts: [{workspace: 'Harbour', title: 'A walk a day', body: 'Go **out**.'}]},
  )
  const phone = await signIn(os, elsa)
  const goBack = async (button: string) => (os === 'android' ? phone.goBack() : phone.press(button))

  await phone.press('Posts')
  await phone.press('A walk a day')
  await phone.see('Go out.')
  await goBack('Take me back')
  await phone.press('Messages')
  await phone.press('Share')
  await phone.see('Share PDF file')
  await goBack('Cancel')
  await phone.press('Posts')
  await phone.see('A walk a day')

  // Android goes on: the first back leads to the conversation, and the second must be handed to
  // the system.
  if (os === 'ios') return
  phone.goBack()
  await phone.see('Type in your message...')
  phone.goBack()
  expect(phone.calls.map(([call]) => call)).toContain(
    'DeviceEventManager.invokeDefaultBackPressHandler',
  )
})
