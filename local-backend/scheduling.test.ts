/*
 * Tests scheduling through the backend's HTTP routes. One test schedules, cancels and waits for
 * chat messages, then compares what was posted with what is still pending. The other starts a care
 * plan on a chosen date and checks that the start is midnight in the workspace's time zone, not in
 * UTC.
 */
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

  // Planned for tomorrow like the next one, so its absence from the chat proves little. That it
  // was cancelled shows in the last check, where only "Tomorrow" is still pending.
  const stopped = (await schedule(1, 'Never')).body
  await schedule(1, 'Tomorrow')
  // Due at once: cutting the time to the minute turns 10:30:45 into 10:30, which has already come.
  await schedule(0, 'Now')
  await send(`/scheduling/messages/${stopped.scheduleId}`, {token, method: 'DELETE'})

  // Posting doesn't happen within the request, so the chat is asked repeatedly for up to five
  // seconds.
  await vi.waitFor(async () => expect(await sent()).toEqual(['Now']), 5_000)
  const {body} = await send(`/scheduling/messages?${query}`, {token})
  expect(body).toMatchObject([{message: 'Tomorrow'}])
})

// Midnight on 1 May 2040 in both places: São Paulo is three hours behind UTC, which gives 03:00,
// and Stockholm is two hours ahead in summer, which gives 22:00 on the day before.
test.each([
  ['America/Sao_Paulo', '2040-05-01T03:00:00.000Z'],
  ['Europe/Stockholm', '2040-04-30T22:00:00.000Z'],
])('a care plan with a date of its own begins with that day in %s', async (timeZone, startTime) => {
  const worksIn = {workspace: 'Clinic', role: 'ORGANIZATION_REPRESENTATIVE'}
  const isPatient = {workspace: 'Clinic', role: 'ORGANIZATION_INDIVIDUAL'}
  const made = await send('/controls/scenario', {
    body: {
      workspaces: [{name: 'Clinic', timeZone}],
      people: [
        {firstName: 'Ida', lastName: 'Ek', roles: [worksIn]},
        {firstName: 'Per', lastName: 'Alm', roles: [isPatient]},
      ],
      carePlans: [{workspace: 'Clinic', title: 'New knee', templateType: 'CUSTOM_DATE'}],
    },
  })
  const {workspaces, people, carePlans} = made.body
  const patient = {organizationId: workspaces[0].id, individualId: people[1].individualId}
  const token = (await signIn(people[0].phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE
  // The date is written day first. Read month first, it would be 5 January, and the expected start
  // would not match.
  await send('/scheduling/individualScheduling', {
    token,
    body: {...patient, templateId: carePlans[0].id, customDate: '01-05-2040'},
  })
  const query = new URLSearchParams(patient)
  const {body} = await send(`/scheduling/individualSchedulings?${query}`, {token})
  expect(body).toMatchObject([{startTime}])
})
