/*
 * Edits a post on an iPhone and leaves the tag field without confirming the tag, then follows it
 * to the request that publishes the post.
 */
import {makeScenario, signIn} from './steps'

test('a post is published from an iPhone with the tag that is still being typed', async () => {
  const {Amira: amira} = await makeScenario(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}},
    {posts: [{workspace: 'Harbour', title: 'A walk a day', body: 'Go out.'}]},
  )
  const phone = await signIn('ios', amira)
  // A recorded call holds its name first and its arguments after, so the last entry of the alert's
  // call is its callback.
  const callsOf = (name: string) => phone.calls.filter(([call]) => call === name)
  await phone.press('Posts')
  await phone.press('A walk a day')
  await phone.see('Go out.')
  await phone.press('More')
  await phone.press('Edit post')
  await phone.type('spine', 'Tags (optional)')
  await phone.press('Done')
  await phone.see('spine')
  // The second button of the phone's own question.
  callsOf('AlertManager.alertWithArgs')[0]?.at(-1)(1)
  await vi.waitFor(
    () => expect(JSON.stringify(callsOf('Networking.sendRequest'))).toContain('spine'),
    {timeout: 15_000},
  )
})
