import {DAY} from './clock'
import {toMinute} from './scheduling'
import {startTestBackend} from './testing'

const {send, signIn, makeClinic} = startTestBackend()

test('a patient gets what was scheduled when its time has come', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const token = (await signIn(professional.phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE
  const {individualId} = patient
  const query = `organizationId=${organizationId}&individualId=${individualId}`
  const schedule = (days: number, message: string) =>
    send('/scheduling/messages', {
      token,
      body: {
        ...{organizationId, individualId, message, type: 'TEXT'},
        representativeId: professional.representativeId,
        scheduledTimestamp: toMinute(new Date(Date.now() + days * DAY)),
      },
    })
  const sent = async () => {
    const {body} = await send(`/chat/groups/messages?${query}`, {token})
    return body.messages.map(({text}: {text: string}) => text)
  }

  const stopped = (await schedule(1, 'Never')).body
  await schedule(1, 'Tomorrow')
  await schedule(0, 'Now')
  await send(`/scheduling/messages/${stopped.scheduleId}`, {token, method: 'DELETE'})

  await vi.waitFor(async () => expect(await sent()).toEqual(['Now']), 5_000)
  const {body} = await send(`/scheduling/messages?${query}`, {token})
  expect(body).toMatchObject([{message: 'Tomorrow'}])
})
